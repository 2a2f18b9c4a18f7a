import { useFocusEffect } from '@react-navigation/native'
import { context } from '@/context'

const readPronouns = () => context.pronouns.actions.fetchPronounsConfig()

/** Fetches the pronouns. Call this in the screens before the question about pronouns. */
export const usePreloadPronouns = () => useFocusEffect(readPronouns)
