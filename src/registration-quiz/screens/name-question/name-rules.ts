import { checkIfTextContainsStopwords } from '@/core/utilities/stop-words'
import { strings } from '@/resources/strings'

export const NAME_MAX_LENGTH = 20
const SHORTEST_NAME = 3

/** Returns the error texts for an invalid name. Returns undefined if the name is valid or empty. */
export const getNameError = (name: string, stopwords: readonly string[]) => {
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
