import { File } from 'expo-file-system'
import { createDownloadResumable, FileSystemSessionType } from 'expo-file-system/legacy'
import { type CacheFolder, createCacheFolder, getCacheFolder } from './cache-folders'
import { isFileResponse } from './is-file-response'

export interface CachedFile {
  folder: CacheFolder
  name: string
}

/** The progress of a download, in bytes. `total` is 0 if the size of the file is unknown. */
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

/** The URI of a file in the cache. Undefined if the file isn't cached. */
export const getCachedUri = ({ folder, name }: CachedFile) => {
  const file = fileIn(folder, name)
  return file.exists ? file.uri : undefined
}

export const readCachedText = (address: string): Promise<string> => new File(address).text()

export const removeFromCache = ({ folder, name }: CachedFile) => {
  const file = fileIn(folder, name)
  if (file.exists) file.delete()
}

/** Downloads a file into the cache. Until the download is complete, the file's name ends in ".part". */
export const downloadToCache = async ({ folder, name }: CachedFile, request: DownloadRequest) => {
  const { url, headers, onProgress, signal } = request
  const partName = `${name}.part`
  createCacheFolder(folder)
  const download = createDownloadResumable(
    url,
    fileIn(folder, partName).uri,
    // Without a network, a download in a background session would wait for ever.
    { headers, sessionType: FileSystemSessionType.FOREGROUND },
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
