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

/** A browser has no id, so it gets one. Whoever knows it can read the session kept for it: it lies with the secrets. */
export const getDeviceId: typeof native.getDeviceId = () => (known ??= loadOrMake())
