import { persisted, StorageKeys, storeAndCache } from '@/core/storage'
import { DAY } from '@/core/utilities/duration'
import { clearPictureCaches } from '@/platform/pictures/clear-picture-caches'
import {
  type CacheFolder,
  createCacheFolder,
  deleteOldCachedFiles,
  listCachedFiles,
} from '@/platform/storage/cache-folders'

const folders: CacheFolder[] = ['swipes', 'videos', 'stickers']
const foldersOfPerson: CacheFolder[] = ['swipes', 'videos']

/**
 * The folders in which libraries store copies of the photos and videos that the user chooses. The libraries never
 * delete these copies.
 */
const foldersOfPicker: CacheFolder[] = ['ImagePicker', 'ImageManipulator', 'VideoThumbnails']
/** In ms. How long to keep these copies. The user may resend a failed message, which needs its photo or video. */
const LONGEST_USE = 7 * DAY

/**
 * Deletes copies of chosen photos and videos after `LONGEST_USE`. The time starts when a launch first finds the copy,
 * because the file's own date may be wrong.
 */
const forgetOldChoices = () => {
  const known = persisted<Record<string, number>>(StorageKeys.ChosenFiles).seed({})
  const now = Date.now()
  const kept: typeof known = {}
  for (const folder of foldersOfPicker) {
    for (const file of listCachedFiles(folder)) {
      const seenAt = known[file.name] ?? now
      if (now - seenAt > LONGEST_USE) file.delete()
      else kept[file.name] = seenAt
    }
  }
  void storeAndCache(StorageKeys.ChosenFiles, kept)
}

/** Creates the folders for photos, videos and stickers, and deletes old files. Resolves with false if this fails. */
export const initializeFilesystem = async () => {
  try {
    forgetOldChoices() // has to be first, because a full phone may have no space for new folders
    folders.forEach(createCacheFolder)
    for (const folder of foldersOfPerson) deleteOldCachedFiles(folder)
    return true
  } catch {
    return false
  }
}

/** Deletes the photos and videos that the user has seen or chosen, so that the next user doesn't find them. */
export const deleteCachedMedia = () =>
  Promise.allSettled([
    clearPictureCaches(),
    ...[...foldersOfPerson, ...foldersOfPicker].map(async (folder) =>
      deleteOldCachedFiles(folder, Number.POSITIVE_INFINITY),
    ),
  ])
