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

/** Where the phone's libraries put copies of each photo and video that somebody chooses. They never delete one. */
const foldersOfPicker: CacheFolder[] = ['ImagePicker', 'ImageManipulator', 'VideoThumbnails']
/** A message that couldn't be sent still needs its file. */
const LONGEST_USE = 7 * DAY

/** Counts from the first start that finds a file: on iPhones its own date may be that of the original, years ago. */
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

/** Makes the folders for downloaded media and forgets what earlier runs have left. Tells whether it worked. */
export const initializeFilesystem = async () => {
  try {
    forgetOldChoices() // first, because a full phone may need the space to create folders
    folders.forEach(createCacheFolder)
    for (const folder of foldersOfPerson) deleteOldCachedFiles(folder)
    return true
  } catch {
    return false
  }
}

/**
 * What somebody has seen here is no business of the next one's. Stickers are the same for all. What can't be deleted now
 * holds up nobody's sign-out: the next start empties the folders again.
 */
export const deleteCachedMedia = () =>
  Promise.allSettled([
    clearPictureCaches(),
    ...[...foldersOfPerson, ...foldersOfPicker].map(async (folder) =>
      deleteOldCachedFiles(folder, Number.POSITIVE_INFINITY),
    ),
  ])
