import { pronouns } from '@/resources/catalogues/people'

/** The pronouns to choose from. */
export const usePronouns = () => pronouns
