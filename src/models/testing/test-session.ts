import { afterEach, beforeEach } from 'vitest'
import { api } from '@/api/rest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { empty } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import type { BackEnd } from '../../../server/back-end'

/** A phone without stored data, and a stand-in server to which Anna is signed in. Both are new for each test. */
export const testSession = {
  backEnd: {} as BackEnd,
  userId: '',
  getCurrentUserId: () => testSession.userId,

  signIn: async (email?: string) => {
    testSession.userId = await signIn(email)
    signedInUserChanged$.next()
  },
  /** Signs the user out. The events have the same order as in the auth model. */
  signOut: () => {
    const { userId } = testSession
    testSession.userId = ''
    signedInUserChanged$.next()
    signedOut$.next({ userId, streamingJWT: '' })
    api.clearCredentials()
  },
  /** The server's record of a person. */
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
