import { lastValueFrom } from 'rxjs'
import { vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { empty } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { parseRequestBody } from '../../../../server/requests/request-body'
import { scenarios } from '../../../../server/scenarios'
import { createServices } from '../../../../server/services'
import { ANNA_ID } from '../../../../server/testing/client'
import { getOneToOneChat, getVisibleMessages, MESSAGE_DELIVERED } from '../../../../server/world/one-to-one-chats'
import { getEventStream } from '../../../../server/world/server-events'
import { openSession } from '../../../../server/world/sessions'
import type { User } from '../../../../server/world/user'
import { createWorld } from '../../../../server/world/world'
import { createContactsModel } from '../../contacts/create-contacts-model'
import { createLikesModel } from '../../likes/create-likes-model'
import { createMatchesModel } from '../../matches/create-matches-model'
import { requestUnreliably, sendServerEvent, simulatedServer } from '../../messages/testing/bad-connection'
import { simulateRestart } from '../../testing/simulate-restart'

const getCurrentUserId = () => ANNA_ID

/** Creates the models of chats, matches and likes, and connects them as in the application. */
const createModels = () => {
  const contacts = createContactsModel({
    getCurrentUserId,
    removeMatch: (payload) => matches.actions.removeMatch(payload),
    relistMatch: (payload) => matches.actions.relistMatch(payload),
    removeMessages: () => {},
    readMessages: async () => 'done',
    // Counts only delivered messages, because the server doesn't list a chat in which it has refused all messages.
    hasMessages: (userId) =>
      getVisibleMessages(getOneToOneChat(simulatedPhone.world, ANNA_ID, userId), ANNA_ID).some(
        ({ status }) => status === MESSAGE_DELIVERED,
      ),
  })
  const matches = createMatchesModel({ getCurrentUserId, hasChat: (userId) => contacts.selectors.hasChat(userId) })
  const likes = createLikesModel({ getCurrentUserId, checkLikedUsers: () => {} })
  return { contacts, matches, likes }
}

/** Anna's simulated phone with a bad connection, and the simulated server. */
export const simulatedPhone = {
  world: createWorld(''),
  isOnline: true,
  models: {} as ReturnType<typeof createModels>,

  get anna() {
    return simulatedPhone.world.users.get(ANNA_ID) as User
  },
  /** Starts with a new phone and a new server. The same seed always leads to the same events. */
  begin: async (seed: number) => {
    await empty()
    simulatedServer.begin(seed)
    const world = createWorld('localhost:4000')
    simulatedPhone.world = world
    scenarios.default(world)
    getEventStream(world, ANNA_ID).listeners.add(({ label = '', payload }) => sendServerEvent(label, payload))
    api.init('api.localhost:4000', 'Tovra')
    api.setCredentials({ userId: ANNA_ID, token: openSession(world, ANNA_ID) })
    const service = createServices(world, '')('api')
    const answer = async (request: Request) => {
      const response = await service(request, await parseRequestBody(request))
      return { text: await response.text(), status: response.status }
    }
    vi.stubGlobal('fetch', async (request: Request) => {
      if (!simulatedPhone.isOnline) throw new Error('offline')
      const { text, status } = await lastValueFrom(requestUnreliably(() => answer(request)))
      return new Response(text, { status })
    })
    simulatedPhone.turnOn()
  },
  readLists: () => {
    const { contacts, matches, likes } = simulatedPhone.models
    matches.actions.fetchMatches()
    likes.actions.fetchLikes()
    contacts.actions.fetchContacts()
  },
  turnOn: () => {
    simulatedPhone.models = createModels()
    wsEvents.start(ANNA_ID)
    simulatedPhone.readLists()
  },
  turnOff: async () => {
    wsEvents.stop()
    const isStored = simulateRestart()
    await vi.advanceTimersByTimeAsync(1000)
    await isStored
    for (const model of Object.values(simulatedPhone.models)) model.dispose()
    signedInUserChanged$.next()
  },
}
