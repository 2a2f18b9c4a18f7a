/** Whole words only: a part of a word is no offence. A stop word of several words has to be the whole text. */
export const checkIfTextContainsStopwords = (text: string | undefined, stopwords: readonly string[]) => {
  const lowerCase = text?.toLowerCase() ?? ''
  const candidates = new Set([lowerCase.trim(), ...lowerCase.split(' ')].filter(Boolean))
  return stopwords.some((stopword) => candidates.has(stopword.toLowerCase()))
}
