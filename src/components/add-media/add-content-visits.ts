import { load, StorageKeys, store } from '@/core/storage'

/** After the user has opened the add-content screen this many times, the photo picker opens directly. */
export const ADD_CONTENT_MODAL_MAX_SHOW_COUNT = 3

const readCount = async () => {
  const count = await load(StorageKeys.AddContentModalShownCount)
  return typeof count === 'number' ? count : 0
}

export const hasSeenAddContentHints = async () => (await readCount()) >= ADD_CONTENT_MODAL_MAX_SHOW_COUNT

export const countAddContentVisit = async () => {
  const count = await readCount()
  if (count < ADD_CONTENT_MODAL_MAX_SHOW_COUNT) void store(StorageKeys.AddContentModalShownCount, count + 1)
}
