import { context } from '@/core/context'
import { useStream } from './use-stream'

/** The badges by their id, and all of them in their order. */
export const useBadges = () => useStream(context.badges.selectors.catalogue$)
/** The pronouns to choose from. */
export const usePronouns = () => useStream(context.pronouns.store.pronouns$)
/** The interests to choose from. */
export const useInterestTags = () => useStream(context.interestTags.selectors.tags$)
