import { Directory, Paths } from 'expo-file-system'

export type CacheFolder = 'swipes' | 'videos' | 'stickers'

export const cacheFolder = (name: CacheFolder) => new Directory(Paths.cache, name)
const processStart = Date.now()

export const createCacheFolder = (name: CacheFolder) =>
  cacheFolder(name).create({ intermediates: true, idempotent: true })

/** Deletes what earlier runs left. Files of this run may be loading at this moment: they stay unless told. */
export const emptyCacheFolder = (name: CacheFolder, until = processStart) => {
  for (const entry of cacheFolder(name).list()) {
    if ((entry.info().modificationTime ?? 0) < until) entry.delete()
  }
}
