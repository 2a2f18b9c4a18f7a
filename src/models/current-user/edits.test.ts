import { throwError } from 'rxjs'
import { expect, it, vi } from 'vitest'
import type { ProfileChange } from '@/api/rest/records'
import { initialLocalStorage } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { currentUserRequests } from './create-current-user-model'
import { editRefused$ } from './current-user-news'
import { testServer, waitUntil } from './testing/back-end'
import { simulatedPhone } from './testing/simulated-phone'

const last = {
  name: 'Annabelle',
  about: 'Climbs\nand swims',
  pronouns: ['they', 'her'],
  birthday: '1999-02-28',
  interests: ['Cars', 'Travel'],
}
const visibility = { age: false, zodiac: true }

const editAll = () => {
  const { actions } = simulatedPhone.currentUser
  actions.updateUser({ user: { name: 'Annika' } })
  actions.updateInterests({ interests: ['Cars'] })
  actions.updateUser({ user: { about: last.about, pronouns: last.pronouns } })
  actions.updateSettings({ visibility: { age: false, zodiac: false } })
  actions.updateUser({ user: { name: last.name } })
  actions.updateSettings({ visibility })
  actions.updateInterests({ interests: last.interests })
  actions.updateUser({ user: { birthday: last.birthday } })
}

/** Signs the user in on another phone, which has no stored data. */
const takeAnotherPhone = () => {
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  simulatedPhone.restart(currentUserRequests)
  signedInUserChanged$.next()
  simulatedPhone.currentUser.actions.fetchUser()
  simulatedPhone.currentUser.actions.fetchUserInterests()
}

/** Repeats the check until it passes. Meanwhile the phone's clock runs a hundred times as fast. */
const later = (check: () => void) =>
  vi.waitFor(
    () => {
      vi.advanceTimersByTime(2000)
      check()
    },
    { timeout: 8000, interval: 20 },
  )

it.each([
  ['with late responses', () => testServer.backEnd.faults.delay({ method: 'PATCH' }, 300), waitUntil],
  ['that is down for minutes', () => testServer.backEnd.faults.fail({ path: /^\/users/ }, 503, 60), later],
  [
    'whose responses get lost',
    () => {
      const ends = ['PATCH', 'PUT'].map((method) => testServer.backEnd.faults.loseAnswer({ method }))
      setTimeout(() => ends.map((end) => end()), 90_000)
    },
    later,
  ],
])('saves the newest value of each edited field on a server %s', async (_, disturb, patiently) => {
  disturb()
  editAll()
  expect(simulatedPhone.user).toMatchObject(last)
  await patiently(() => expect(simulatedPhone.currentUser.store.currentUser.state.edits).toEqual({}))
  expect(testServer.anna).toMatchObject({ ...last, visibility })

  takeAnotherPhone()
  await waitUntil(() => expect(simulatedPhone.user).toMatchObject({ ...last, settings: { visibility } }))
})

it('rolls back a refused edit, but saves the other edit of the same request', async () => {
  const { name, about } = testServer.anna
  const isRude = ({ about: text }: ProfileChange) => text === 'Rude'
  const refusal$ = throwError(() => ({ status: 406 }))
  simulatedPhone.restart({
    ...currentUserRequests,
    apiPatchUser: (me, user) => (isRude(user) ? refusal$ : currentUserRequests.apiPatchUser(me, user)),
  })
  const refused = vi.fn()
  const following = editRefused$.subscribe(({ fields }) => refused(fields))

  testServer.backEnd.faults.fail({ method: 'PATCH' }, 503, 1)
  simulatedPhone.currentUser.actions.updateUser({ user: { name: last.name } })
  simulatedPhone.currentUser.actions.updateUser({ user: { about: 'Rude' } })
  await later(() => expect(simulatedPhone.user).toMatchObject({ name: last.name, about }))
  expect(refused).toHaveBeenCalledExactlyOnceWith(['about'])
  expect(testServer.anna.name).not.toBe(name)
  following.unsubscribe()
})
