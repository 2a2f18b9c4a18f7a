import { Directory, Paths } from 'expo-file-system'

/**
 * Folders in the phone's cache. The last three contain files of the libraries for picking and editing photos and
 * videos.
 */
export type CacheFolder = 'swipes' | 'videos' | 'stickers' | 'ImagePicker' | 'ImageManipulator' | 'VideoThumbnails'

export const getCacheFolder = (name: CacheFolder) => new Directory(Paths.cache, name)
const processStart = Date.now()

export const createCacheFolder = (name: CacheFolder) =>
  getCacheFolder(name).create({ intermediates: true, idempotent: true })

export const listCachedFiles = (name: CacheFolder) => {
  const folder = getCacheFolder(name)
  return folder.exists ? folder.list() : []
}

/** Deletes all files that are older than `until`. By default, it deletes the files of earlier launches. */
export const deleteOldCachedFiles = (name: CacheFolder, until = processStart) => {
  for (const entry of listCachedFiles(name)) {
    if ((entry.info().modificationTime ?? 0) < until) entry.delete()
  }
}
