import { strings } from '@/resources/strings'

export const LONGEST_NAME = 20
const SHORTEST_NAME = 3

/** Whole words only: a part of a word is no offence. An entry of several words has to be the whole text. */
export const checkIfTextContainsStopwords = (text: string, stopwords: readonly string[]) => {
  const lowerCase = text.toLowerCase()
  const candidates = [lowerCase.trim(), ...lowerCase.split(' ')].filter(Boolean)
  return candidates.some((candidate) => stopwords.includes(candidate))
}

/** Why somebody can't be called this; nothing when they can. */
export const objectionTo = (name: string, stopwords: readonly string[]) => {
  if (name !== '' && name.length < SHORTEST_NAME) {
    return {
      title: strings['short-text-inapp-validation-error'],
      subtitle: strings['short-text-validation-error'],
    }
  }
  if (checkIfTextContainsStopwords(name, stopwords)) {
    return { title: strings['guidelines-inapp-validation-error'], subtitle: strings['guidelines-inapp-dont-use'] }
  }
}
