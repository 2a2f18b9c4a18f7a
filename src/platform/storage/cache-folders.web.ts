import type * as native from './cache-folders'

export type { CacheFolder } from './cache-folders'

/** The browser keeps its own cache of what it has loaded. */
export const createCacheFolder: typeof native.createCacheFolder = () => {}
export const listCachedFiles: typeof native.listCachedFiles = () => []
export const deleteOldCachedFiles: typeof native.deleteOldCachedFiles = () => {}
