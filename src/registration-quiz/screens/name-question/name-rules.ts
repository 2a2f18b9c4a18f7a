import { checkIfTextContainsStopwords } from '@/core/utilities/stop-words'
import { strings } from '@/resources/strings'

export const NAME_MAX_LENGTH = 20
const SHORTEST_NAME = 3

/** Why somebody can't be called this; nothing when they can. */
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
