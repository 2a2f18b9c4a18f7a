import { getStorage, initialLocalStorage, load } from '@/core/storage'

/** Reads the store as the next start of the application does. */
export const simulateRestart = async () => {
  await load('') // until all is written
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  await getStorage()
}
