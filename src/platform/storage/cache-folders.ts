import { Directory, Paths } from 'expo-file-system'

export type CacheFolder = 'swipes' | 'videos' | 'stickers'

export const cacheFolder = (name: CacheFolder) => new Directory(Paths.cache, name)
const processStart = Date.now()

export const createCacheFolder = (name: CacheFolder) =>
  cacheFolder(name).create({ intermediates: true, idempotent: true })

/** Deletes what earlier runs left. Files of this run stay: they may be loading at this moment. */
export const emptyCacheFolder = (name: CacheFolder) => {
  for (const entry of cacheFolder(name).list()) {
    if ((entry.info().modificationTime ?? 0) < processStart) entry.delete()
  }
}
