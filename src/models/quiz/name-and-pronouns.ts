import { load, StorageKeys } from '@/core/storage'

// What people tell of themselves in the quiz waits on this phone until there is an account to give it to.

export const loadNameFromQuiz = async () => {
  const name = await load(StorageKeys.UserName)
  return typeof name === 'string' ? name : ''
}

export const loadPronounsFromQuiz = async (): Promise<string[]> => {
  const pronouns = await load(StorageKeys.Pronouns)
  return Array.isArray(pronouns) ? pronouns.filter((pronoun) => typeof pronoun === 'string') : []
}
