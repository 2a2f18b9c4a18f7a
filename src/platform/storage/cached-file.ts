import { File } from 'expo-file-system'
import { createDownloadResumable, FileSystemSessionType } from 'expo-file-system/legacy'
import { type CacheFolder, createCacheFolder, getCacheFolder } from './cache-folders'
import { isFileResponse } from './is-file-response'

export interface CachedFile {
  folder: CacheFolder
  name: string
}

/** In bytes; `total` is 0 while it is unknown. */
export interface DownloadProgress {
  loaded: number
  total: number
}

export interface DownloadRequest {
  url: string
  headers: Record<string, string>
  onProgress: (progress: DownloadProgress) => void
  signal: AbortSignal
}

const fileIn = (folder: CacheFolder, name: string) => new File(getCacheFolder(folder), name)

/** Where the file lies; nothing when the cache doesn't hold it. */
export const getCachedUri = ({ folder, name }: CachedFile) => {
  const file = fileIn(folder, name)
  return file.exists ? file.uri : undefined
}

export const readCachedText = (address: string): Promise<string> => new File(address).text()

export const removeFromCache = ({ folder, name }: CachedFile) => {
  const file = fileIn(folder, name)
  if (file.exists) file.delete()
}

/** Fetches a file into the cache. It gets its name only when it is whole. */
export const downloadToCache = async ({ folder, name }: CachedFile, request: DownloadRequest) => {
  const { url, headers, onProgress, signal } = request
  const partName = `${name}.part`
  createCacheFolder(folder)
  const download = createDownloadResumable(
    url,
    fileIn(folder, partName).uri,
    { headers, sessionType: FileSystemSessionType.FOREGROUND }, // the other kind waits for a network without end
    ({ totalBytesWritten, totalBytesExpectedToWrite }) =>
      onProgress({ loaded: totalBytesWritten, total: Math.max(0, totalBytesExpectedToWrite) }),
  )
  signal.addEventListener('abort', () => void download.cancelAsync())
  try {
    const result = await download.downloadAsync()
    if (!result) throw new Error('The download was ended')
    const answer = { status: result.status, headers: new Headers(result.headers) }
    if (isFileResponse(answer)) await fileIn(folder, partName).move(fileIn(folder, name), { overwrite: true })
    return { status: answer.status, retryAfter: answer.headers.get('Retry-After') }
  } finally {
    const rest = fileIn(folder, partName)
    if (rest.exists) rest.delete()
  }
}
