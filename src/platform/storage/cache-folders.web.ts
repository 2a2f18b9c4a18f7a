import type * as native from './cache-folders'

export type { CacheFolder } from './cache-folders'

/** The functions in this file do nothing, because browsers manage their own cache. */
export const createCacheFolder: typeof native.createCacheFolder = () => {}
export const listCachedFiles: typeof native.listCachedFiles = () => []
export const deleteOldCachedFiles: typeof native.deleteOldCachedFiles = () => {}
