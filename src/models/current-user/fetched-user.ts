import type { ProfileChange, SignedInUser, SignedInUserRecord } from '@/api/rest/records'
import { load, StorageKeys } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'
import { loadNameFromQuiz } from '@/models/quiz/name-and-pronouns'
import { type CurrentUserRecord, initialCurrentUserState } from './current-user-state'

/**
 * Converts the server's record of the user. Missing settings get their default values. If the name is missing, the old
 * name stays.
 */
export const currentUserAdapter = (
  answer: SignedInUserRecord & Pick<SignedInUser, 'id'>,
): Partial<CurrentUserRecord> & { id: string } =>
  ({
    id: answer.id,
    ...(answer.name && { name: answer.name.trim() }),
    about: answer.about,
    latitude: answer.latitude,
    longitude: answer.longitude,
    pronouns: answer.pronouns,
    mentalAge: answer.mentalAge,
    mentalLevel: answer.mentalLevel,
    registrationDate: answer['registration-date'],
    isVerified: answer.isVerified,
    birthday: answer.birthday,
    settings: answer.settings ?? initialCurrentUserState.user.settings,
  }) satisfies Partial<CurrentUserRecord> & Record<Exclude<keyof SignedInUser, 'name' | 'registration-date'>, unknown>

const storedMentalAge = async () => {
  const result = await load(StorageKeys.QuizProcessedResult)
  return isRecord(result) && typeof result.mentalAge === 'number' ? result.mentalAge : 0
}

/** Returns the name and mental age from the registration on this phone, if the account doesn't have them. */
export const checkUserFields = async (user: Partial<CurrentUserRecord>): Promise<ProfileChange> => {
  const name = user.name ? '' : await loadNameFromQuiz()
  const mentalAge = user.mentalAge ? 0 : await storedMentalAge()
  return { ...(name && { name }), ...(mentalAge && { mentalAge }) }
}
