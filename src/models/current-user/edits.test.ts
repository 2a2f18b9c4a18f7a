import { throwError } from 'rxjs'
import { expect, it, vi } from 'vitest'
import type { ProfileChange } from '@/api/rest/records'
import { initialLocalStorage } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { requests } from './create-current-user-model'
import { editRefused$ } from './current-user-news'
import { server, soon } from './testing/back-end'
import { phone } from './testing/phone'

const last = {
  name: 'Annabelle',
  about: 'Climbs\nand swims',
  pronouns: ['they', 'her'],
  birthday: '1999-02-28',
  interests: ['Cars', 'Travel'],
}
const visibility = { age: false, zodiac: true }

const editAll = () => {
  const { actions } = phone.currentUser
  actions.updateUser({ user: { name: 'Annika' } })
  actions.updateInterests({ interests: ['Cars'] })
  actions.updateUser({ user: { about: last.about, pronouns: last.pronouns } })
  actions.updateSettings({ visibility: { age: false, zodiac: false } })
  actions.updateUser({ user: { name: last.name } })
  actions.updateSettings({ visibility })
  actions.updateInterests({ interests: last.interests })
  actions.updateUser({ user: { birthday: last.birthday } })
}

/** A phone that has nothing stored. */
const takeAnotherPhone = () => {
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  phone.restart(requests)
  signedInUserChanged$.next()
  phone.currentUser.actions.fetchUser()
  phone.currentUser.actions.fetchUserInterests()
}

/** Lets hours of the phone's clock pass while the back end answers. */
const later = (check: () => void) =>
  vi.waitFor(
    () => {
      vi.advanceTimersByTime(2000)
      check()
    },
    { timeout: 8000, interval: 20 },
  )

it.each([
  ['that answers late', () => server.backEnd.faults.delay({ method: 'PATCH' }, 300), soon],
  ['that is down for minutes', () => server.backEnd.faults.fail({ path: /^\/users/ }, 503, 60), later],
  [
    'that loses answers',
    () => {
      const ends = ['PATCH', 'PUT'].map((method) => server.backEnd.faults.loseAnswer({ method }))
      setTimeout(() => ends.map((end) => end()), 90_000)
    },
    later,
  ],
])('brings all edits over a network %s, and the last ones win', async (_, disturb, patiently) => {
  disturb()
  editAll()
  expect(phone.user).toMatchObject(last)
  await patiently(() => expect(phone.currentUser.store.currentUser.state.edits).toEqual({}))
  expect(server.anna).toMatchObject({ ...last, visibility })

  takeAnotherPhone()
  await soon(() => expect(phone.user).toMatchObject({ ...last, settings: { visibility } }))
})

it('takes back what is refused, says so, and brings what went along with it', async () => {
  const { name, about } = server.anna
  const isRude = ({ about: text }: ProfileChange) => text === 'Rude'
  const refusal$ = throwError(() => ({ status: 406 }))
  phone.restart({
    ...requests,
    apiPatchUser: (me, user) => (isRude(user) ? refusal$ : requests.apiPatchUser(me, user)),
  })
  const refused = vi.fn()
  const following = editRefused$.subscribe(({ fields }) => refused(fields))

  server.backEnd.faults.fail({ method: 'PATCH' }, 503, 1)
  phone.currentUser.actions.updateUser({ user: { name: last.name } })
  phone.currentUser.actions.updateUser({ user: { about: 'Rude' } })
  await later(() => expect(phone.user).toMatchObject({ name: last.name, about }))
  expect(refused).toHaveBeenCalledExactlyOnceWith(['about'])
  expect(server.anna.name).not.toBe(name)
  following.unsubscribe()
})
