import { secureStore } from '@/platform/storage/secure-store'
import type * as native from './device-id'
import { randomUUID } from './random-uuid'

const KEY = 'device-id'
let known: Promise<string> | undefined

const loadOrMake = async () => {
  const stored = await secureStore.get(KEY)
  if (stored) return stored
  const made = randomUUID()
  await secureStore.set(KEY, made)
  return made
}

/**
 * Returns a random id that is stored in the browser, because browsers have no device id. The id is a secret, because it
 * gives access to a session.
 */
export const getDeviceId: typeof native.getDeviceId = () => (known ??= loadOrMake())
