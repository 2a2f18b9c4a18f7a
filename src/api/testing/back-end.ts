import { wsEvents } from '@/api/events'
import { api, getToken } from '@/api/rest'
import { type BackEnd, startBackEnd } from '../../../server/back-end'
import { createBasicAuthorization } from '../../../server/testing/client'

/** A stand-in back end of the test's own, which the REST client speaks to from now on. */
export const connectToBackEnd = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  api.init(`api.${backEnd.domain}`, 'Tovra')
  return backEnd
}

/** Gives the REST client a session, and tells whose it is. */
export const signIn = async (email = 'anna@example.org') => {
  const answer = await api.identity(createBasicAuthorization(email, 'secret1')).get()
  const userId = answer.response.id
  api.setCredentials({ userId, token: getToken(answer) ?? '' })
  return userId
}

/** Resolves as soon as the models hear what happens to the user. */
export const connectToEvents = async ({ world }: BackEnd, userId: string) => {
  wsEvents.start(userId)
  while (!world.streams.get(userId)?.listeners.size) await new Promise((checkAgain) => setTimeout(checkAgain, 5))
}
