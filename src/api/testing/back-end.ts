import { wsEvents } from '@/api/events'
import { api, getToken } from '@/api/rest'
import { type BackEnd, startBackEnd } from '../../../server/back-end'
import { createBasicAuthorization } from '../../../server/testing/client'

/** Starts a stand-in server for the test, and connects the REST client to it. */
export const connectToBackEnd = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  api.init(`api.${backEnd.domain}`, 'Tovra')
  return backEnd
}

/** Signs the REST client in, and resolves with the user's id. */
export const signIn = async (email = 'anna@example.org') => {
  const answer = await api.identity(createBasicAuthorization(email, 'secret1')).get()
  const userId = answer.response.id
  api.setCredentials({ userId, token: getToken(answer) ?? '' })
  return userId
}

/** Subscribes to the user's server events, and resolves when the connection is open. */
export const connectToEvents = async ({ world }: BackEnd, userId: string) => {
  wsEvents.start(userId)
  while (!world.streams.get(userId)?.listeners.size) await new Promise((checkAgain) => setTimeout(checkAgain, 5))
}
