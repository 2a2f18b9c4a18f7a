import { secureStore } from '@/platform/secure-store'
import { messageOf } from '../errors'

let ended: Promise<unknown> = Promise.resolve()

/** One operation at a time, so that a quick sign-out and sign-in can't delete the new session. */
const inTurn = <T>(work: () => Promise<T>): Promise<T | undefined> => {
  const done = ended.then(work).catch((error) => {
    console.error('[secrets] error', messageOf(error))
    return undefined
  })
  ended = done
  return done
}

/** The secret, null when there is none; undefined when it can't be read. */
export const loadSecret = (key: string) => inTurn(() => secureStore.get(key))

/** Tells whether the secret is safely stored. */
export const storeSecret = async (key: string, secret: string) =>
  (await inTurn(() => secureStore.set(key, secret).then(() => true))) ?? false

export const removeSecret = async (key: string) =>
  (await inTurn(() => secureStore.remove(key).then(() => true))) ?? false
