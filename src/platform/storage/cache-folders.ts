import { Directory, Paths } from 'expo-file-system'

/** The last three are those of the libraries that choose, draw and look into photos and videos. */
export type CacheFolder = 'swipes' | 'videos' | 'stickers' | 'ImagePicker' | 'ImageManipulator' | 'VideoThumbnails'

export const getCacheFolder = (name: CacheFolder) => new Directory(Paths.cache, name)
const processStart = Date.now()

export const createCacheFolder = (name: CacheFolder) =>
  getCacheFolder(name).create({ intermediates: true, idempotent: true })

export const listCachedFiles = (name: CacheFolder) => {
  const folder = getCacheFolder(name)
  return folder.exists ? folder.list() : []
}

/** Deletes what earlier runs left. Files of this run may be loading at this moment: they stay unless told. */
export const deleteOldCachedFiles = (name: CacheFolder, until = processStart) => {
  for (const entry of listCachedFiles(name)) {
    if ((entry.info().modificationTime ?? 0) < until) entry.delete()
  }
}
