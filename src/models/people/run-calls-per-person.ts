import { inOrder, latest, perKey } from '@/core/work'

interface Person {
  userId: string
}

/** What is read about each person: only the newest counts. */
export const runLatestCallPerPerson = perKey(({ userId }: Person) => userId, latest)

/** What is written about each person: one after another. */
export const runCallsInOrderPerPerson = perKey(({ userId }: Person) => userId, inOrder)
