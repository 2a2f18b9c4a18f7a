import { load, StorageKeys } from '@/core/storage'

// The user enters the name and pronouns in the quiz. Usually there is no account yet, so the phone stores them.

export const loadNameFromQuiz = async () => {
  const name = await load(StorageKeys.UserName)
  return typeof name === 'string' ? name : ''
}

export const loadPronounsFromQuiz = async (): Promise<string[]> => {
  const pronouns = await load(StorageKeys.Pronouns)
  return Array.isArray(pronouns) ? pronouns.filter((pronoun) => typeof pronoun === 'string') : []
}
