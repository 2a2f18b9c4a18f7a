import { inOrder, latest, perKey } from '@/core/work'

interface Person {
  userId: string
}

/** Runs calls about a person. A new call replaces the previous one for the same person. */
export const runLatestCallPerPerson = perKey(({ userId }: Person) => userId, latest)

/** Runs writes about a person. Writes for the same person run one after another. */
export const runCallsInOrderPerPerson = perKey(({ userId }: Person) => userId, inOrder)
