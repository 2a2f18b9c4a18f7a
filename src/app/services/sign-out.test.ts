import { filter, firstValueFrom, isObservable } from 'rxjs'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { GCConnection } from '@/api/group-chat'
import { connectToBackEnd } from '@/api/testing/back-end'
import { context } from '@/context'
import { WinkType } from '@/core/enums'
import { outcomeOf, promisifyAction } from '@/core/framework'
import { initialLocalStorage, load, StorageKeys, store } from '@/core/storage'
import type { BackEnd } from '../../../server/back-end'
import { getActionsOnAppInit } from './start-up-fetches/actions-on-app-init'

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await connectToBackEnd()
  initialLocalStorage[StorageKeys.ApiGroupChatsHost] = `chat.${backEnd.domain}`
})
afterAll(() => {
  GCConnection.stop()
  return backEnd.close()
})

const plain = (_key: string, value: unknown) => {
  if (isObservable(value)) return undefined
  return value instanceof Map || value instanceof Set ? [...value] : value
}

/** Whether the store has data about a person. Such data always includes the person's id. */
const holdsPerson = (store: object) => {
  const known = JSON.stringify(store, plain)
  return [...backEnd.world.users.keys()].some((userId) => known.includes(`"${userId}"`))
}

const modelsThatHoldPeople = () =>
  Object.entries(context).flatMap(([name, model]) => (model && holdsPerson(model.store) ? [name] : []))

/** Fills the models with data: fetches people, blocks a person, and sends a wink. */
const meetPeople = () => {
  const { blockedUsers, contacts, groupChats, messages, myLikes, newStars, swipes, users, winks } = context
  const [userId = '', otherId = ''] = contacts.store.contacts.state.people.ids
  return Promise.all([
    outcomeOf(blockedUsers.actions.blockUser, { userId: otherId }),
    outcomeOf(groupChats.actions.getMyGroup, undefined),
    outcomeOf(messages.actions.fetchMessages, { userId }),
    outcomeOf(myLikes.actions.fetchMyLikes, undefined),
    outcomeOf(newStars.actions.fetchNewStars, undefined),
    outcomeOf(swipes.actions.fetchUsers, { reload: true }),
    outcomeOf(users.actions.fetchUser, { userId }),
    outcomeOf(winks.actions.winkUser, { attendeeId: userId, winkType: WinkType.ExamineUser }),
  ])
}

it('the sign-out removes all data about people from the models', async () => {
  expect(modelsThatHoldPeople()).toEqual([])
  await outcomeOf(context.auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  GCConnection.start()
  await firstValueFrom(context.groupChats.selectors.user$.pipe(filter(({ id }) => id !== '')))
  await Promise.all([...getActionsOnAppInit().values()].map(({ action }) => promisifyAction(action, {})))
  await meetPeople()
  expect(modelsThatHoldPeople().sort()).toEqual([
    'auth',
    'blockedUsers',
    'contacts',
    'currentUser',
    'groupChats',
    'likes',
    'matches',
    'messages',
    'myLikes',
    'newStars',
    'swipes',
    'users',
    'winks',
  ])

  void meetPeople() // sends requests whose responses arrive after the sign-out
  context.auth.actions.logout()
  await vi.waitFor(() => expect(modelsThatHoldPeople()).toEqual([]))
})

it('a sign-up after a lost session keeps the quiz answers', async () => {
  const { auth, contacts, quiz } = context
  const signIn = () => outcomeOf(auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  const answer = { questionId: 1, answerIds: [12] }
  await signIn()
  await outcomeOf(contacts.actions.fetchContacts, undefined)
  auth.actions.reset()
  await signIn()
  expect(modelsThatHoldPeople()).toContain('contacts')

  auth.actions.reset()
  quiz.actions.setQuizResult(answer)
  store(StorageKeys.Annals, ['what the visitor has done'])
  await outcomeOf(auth.actions.signUpByEmail, { email: 'new@example.org', password: 'secret1' })
  expect(modelsThatHoldPeople()).toEqual(['auth'])
  expect(quiz.store.quiz.state.result).toContainEqual(answer)
  expect(await load(StorageKeys.Annals)).toHaveLength(1)
})
