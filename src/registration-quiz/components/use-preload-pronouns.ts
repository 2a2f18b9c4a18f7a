import { useFocusEffect } from '@react-navigation/native'
import { context } from '@/context'

const readPronouns = () => context.pronouns.actions.fetchPronounsConfig()

/** For screens before the question that they are chosen in. */
export const usePreloadPronouns = () => useFocusEffect(readPronouns)
