import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from './use-stream'

/** All badges that exist, by id and as a list. */
export const useBadges = () => useStream(context.badges.selectors.catalogue$)
/** The pronouns that the user can choose from. */
export const usePronouns = () => useStream(context.pronouns.store.pronouns$)
/** Words that aren't allowed in names and profiles. Until they are fetched, a built-in list is used. */
export const useStopwords = () => {
  useEffect(() => context.constants.actions.fetchStopwords(), [])
  return useStream(context.constants.selectors.stopwords$)
}
