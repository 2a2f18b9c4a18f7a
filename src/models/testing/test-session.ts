import { afterEach, beforeEach } from 'vitest'
import { api } from '@/api/rest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { empty } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import type { BackEnd } from '../../../server/back-end'

/** A phone with nothing stored and a back end of the test's own, to which Anna has signed in. */
export const testSession = {
  backEnd: {} as BackEnd,
  userId: '',
  getCurrentUserId: () => testSession.userId,

  signIn: async (email?: string) => {
    testSession.userId = await signIn(email)
    signedInUserChanged$.next()
  },
  /** In the order in which the auth model tells of it. */
  signOut: () => {
    const { userId } = testSession
    testSession.userId = ''
    signedInUserChanged$.next()
    signedOut$.next({ userId, streamingJWT: '' })
    api.clearCredentials()
  },
  /** Somebody in the back end's world. */
  person: (name: string) => {
    const user = [...testSession.backEnd.world.users.values()].find((one) => one.name === name)
    if (!user) throw new Error(`${name} is missing`)
    return user
  },
}

beforeEach(async () => {
  await empty()
  testSession.backEnd = await connectToBackEnd()
  await testSession.signIn()
})
afterEach(async () => {
  testSession.signOut()
  await testSession.backEnd.close()
})
