import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from './use-stream'

/** The badges by their id, and all of them in their order. */
export const useBadges = () => useStream(context.badges.selectors.catalogue$)
/** The pronouns to choose from. */
export const usePronouns = () => useStream(context.pronouns.store.pronouns$)
/** What nobody should meet in a name or a profile: read when it's first needed, built in until then. */
export const useStopwords = () => {
  useEffect(() => context.constants.actions.fetchStopwords(), [])
  return useStream(context.constants.selectors.stopwords$)
}
