/**
 * Whether the text contains a stop word, a word that isn't allowed in profiles. If a stop word contains spaces, it only
 * matches the whole text.
 */
export const checkIfTextContainsStopwords = (text: string | undefined, stopwords: readonly string[]) => {
  const lowerCase = text?.toLowerCase() ?? ''
  const candidates = new Set([lowerCase.trim(), ...lowerCase.split(' ')].filter(Boolean))
  return stopwords.some((stopword) => candidates.has(stopword.toLowerCase()))
}
