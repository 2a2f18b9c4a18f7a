import { getStorage, initialLocalStorage, load } from '@/core/storage'

/** Loads the stored data as the next launch does. */
export const simulateRestart = async () => {
  await load('') // waits until all earlier changes are stored
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  await getStorage()
}
