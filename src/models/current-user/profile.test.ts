import { defer, NEVER, type Observable, of, Subject, switchMap, throwError, timer } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import type { ProfileChange, SignedInUser } from '@/api/rest/records'
import { UserTagType, VerificationTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { getStorage, initialLocalStorage, load, StorageKeys, store } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { emailLinkAnswered$ } from './current-user-news'
import { CurrentUserErrors } from './current-user-state'
import { ann, failure, ok, phone, settle } from './testing/phone'

describe('a read that fails', () => {
  const reads = {
    fetchUserTags: { apiGetUserTags: failure },
    fetchUserVerificationTag: { apiGetUserVerificationTag: failure },
    fetchUserInterests: { apiGetUserInterests: failure },
    fetchBadges: { apiGetUserBadges: failure },
    fetchUserExperience: { apiGetUserExperience: failure },
    fetchUserExperimentTags: { apiGetUserExperimentTags: failure },
    fetchUser: { apiGetUser: failure },
  }
  const held = {
    ...{ id: 'ann', name: 'Ann', interests: ['Cars'], tags: [UserTagType.Hidden], experience: 70, level: 3 },
    verification: VerificationTag.Verified,
    badges: { kind: { badgeId: 'kind', status: 'achieved' as const, place: 1 as const } },
  }

  it.each(Object.keys(reads) as (keyof typeof reads)[])('is no answer, and changes nothing: %s', async (read) => {
    phone.restart(reads[read])
    for (const user of [phone.user, held]) {
      phone.currentUser.actions.actualizeUser({ user })
      const reading = outcomeOf<void>(phone.currentUser.actions[read], undefined)
      await settle()
      expect(await reading).toBe('failed')
      expect(phone.user).toMatchObject(user)
    }
  })
})

describe('an edit', () => {
  it('travels along with the next one, and covers what the back end answers, until it is accepted', async () => {
    let isReachable = false
    const sent: ProfileChange[] = []
    const onError = vi.fn()
    phone.restart({
      apiGetUser: () => of(ann),
      apiPatchUser: (_, change) =>
        defer(() => {
          if (isReachable) sent.push(change)
          return isReachable ? ok() : failure()
        }),
    })
    const { actions, selectors, store: held } = phone.currentUser
    actions.updateUser({ user: { name: 'Anna' }, onError })
    expect(selectors.name).toBe('Anna')
    await settle()
    expect(onError).toHaveBeenCalledOnce()
    expect(held.currentUser.state.error).toBe(CurrentUserErrors.UpdateFailed)

    actions.fetchUser()
    await vi.advanceTimersByTimeAsync(0)
    expect(phone.user).toMatchObject({ name: 'Anna', about: 'Climbs' })

    isReachable = true
    actions.updateUser({ user: { about: 'Swims' } })
    await settle()
    expect(sent).toEqual([{ name: 'Anna', about: 'Swims' }])

    actions.fetchUser()
    await settle()
    expect(phone.user).toMatchObject({ name: 'Ann', about: 'Climbs' })
  })

  it('that the back end never takes doesn’t hold up the next one', async () => {
    const refusal$ = throwError(() => ({ status: 406 }))
    const apiPatchUser = vi.fn((_: string, { about }: ProfileChange) => (about === 'Rude' ? refusal$ : ok()))
    phone.restart({ apiPatchUser, apiGetUser: () => of(ann) })
    phone.currentUser.actions.updateUser({ user: { about: 'Rude' } })
    await settle()
    phone.currentUser.actions.updateUser({ user: { name: 'Anna' } })
    await settle()
    expect(apiPatchUser).toHaveBeenLastCalledWith('ann', { name: 'Anna' })
    phone.currentUser.actions.fetchUser()
    await settle()
    expect(phone.user.about).toBe('Climbs')
  })

  it('waits for the one before it, which nothing cancels', async () => {
    const apiPutUserInterests = vi.fn(() => timer(1000).pipe(switchMap(() => ok())))
    phone.restart({ apiPutUserInterests })
    phone.currentUser.actions.updateInterests({ interests: ['Cars'] })
    phone.currentUser.actions.updateInterests({ interests: ['Cars', 'Travel'] })
    expect(phone.user.interests).toEqual(['Cars', 'Travel'])
    expect(apiPutUserInterests.mock.calls).toEqual([['ann', ['Cars']]])
    await settle()
    expect(apiPutUserInterests).toHaveBeenLastCalledWith('ann', ['Cars', 'Travel'])
  })

  it('accepted while the record was on its way isn’t covered by the older record', async () => {
    const first = new Subject<SignedInUser>()
    const apiGetUser = vi
      .fn<(id: string) => Observable<SignedInUser>>(() => of({ ...ann, name: 'Anna' }))
      .mockReturnValueOnce(first)
    phone.restart({ apiGetUser, apiPatchUser: () => ok() })
    phone.currentUser.actions.fetchUser()
    phone.currentUser.actions.updateUser({ user: { name: 'Anna' } })
    await settle()
    first.next(ann)
    await settle()
    expect(phone.user.name).toBe('Anna')
  })

  it('that still waited when the application was closed is sent when the back end answers again', async () => {
    const hidden = { visibility: { age: false, zodiac: true } }
    const apiPutUserSettings = vi.fn(() => ok()).mockReturnValueOnce(NEVER)
    const answers = { apiGetUser: () => of(ann), apiPutUserSettings }
    phone.restart(answers)
    phone.currentUser.actions.updateSettings(hidden)
    await settle()

    await getStorage()
    phone.restart(answers)
    signedInUserChanged$.next() // the start signs in again
    expect(phone.currentUser.selectors.visibility.age).toBe(false)
    phone.currentUser.actions.fetchUser()
    await settle()
    expect(apiPutUserSettings.mock.calls).toEqual([
      ['ann', hidden],
      ['ann', hidden],
    ])
    expect(phone.currentUser.store.currentUser.state.edits).toEqual({})
  })
})

it('gives the account the name and age that its registration left on the phone', async () => {
  const apiPatchUser = vi.fn(() => ok())
  phone.restart({ apiGetUser: () => of({ ...ann, name: '', mentalAge: 0 }), apiPatchUser })
  void store(StorageKeys.UserName, 'Anni')
  void store(StorageKeys.QuizProcessedResult, { mentalAge: 31 })
  phone.currentUser.actions.fetchUser()
  await settle()
  expect(phone.user).toMatchObject({ name: 'Anni', mentalAge: 31 })
  expect(apiPatchUser).toHaveBeenCalledExactlyOnceWith('ann', { name: 'Anni', mentalAge: 31 })
})

it('keeps no visitor waiting for a profile, and reads it when they have signed in', async () => {
  phone.signIn('')
  phone.restart({ apiGetUser: () => of(ann) })
  const finalize = vi.fn()
  phone.currentUser.actions.fetchUser({ options: { finalize } })
  await settle()
  expect(finalize).toHaveBeenCalledOnce()
  phone.signIn('ann')
  await settle()
  expect(phone.user.name).toBe('Ann')
})

it('reads again what an event has changed while the answer was on its way', async () => {
  const late = new Subject<UserTagType[]>()
  const apiGetUserTags = vi.fn<() => Observable<UserTagType[]>>(() => of([])).mockReturnValueOnce(late)
  phone.restart({ apiGetUserTags })
  phone.currentUser.actions.fetchUserTags()
  phone.currentUser.actions.actualizeUser({ user: { tags: [] } })
  late.next([UserTagType.Scam])
  await settle()
  expect(phone.user.tags).toEqual([])
})

it.each([
  { held: [UserTagType.Hidden], outcome: 'done', tags: [UserTagType.Hidden] },
  { held: [], outcome: 'failed', tags: [] },
])('is hidden after a lost answer if the back end says so: $outcome', async ({ held, outcome, tags }) => {
  phone.restart({ apiPutUserTag: failure, apiGetUserTags: () => of(held) })
  phone.currentUser.actions.actualizeUser({ user: { tags: [] } })
  const hiding = outcomeOf(phone.currentUser.actions.applyUserTag, { tag: UserTagType.Hidden })
  await settle()
  expect(await hiding).toBe(outcome)
  expect(phone.user.tags).toEqual(tags)
})

describe('the next person on this phone', () => {
  it('sees nothing of the last one, however late the answers come', async () => {
    const late = new Subject<SignedInUser>()
    phone.restart({ apiGetUser: (id) => (id === 'ann' ? late : of({ ...ann, id: 'bob', name: 'Bob' })) })
    phone.currentUser.actions.actualizeUser({ user: { tags: [UserTagType.Scam], about: 'Secret' } })
    phone.currentUser.actions.fetchUser()
    phone.signIn('')
    phone.signIn('bob')
    late.next(ann)
    await settle()
    expect(phone.user).toMatchObject({ id: 'bob', name: 'Bob', about: 'Climbs' })
    expect(phone.user.tags).toBeUndefined()
    expect(JSON.stringify({ ...localStorage })).not.toContain('Secret')
  })

  it('isn’t taken for the one whose data the phone still holds', () => {
    phone.signIn('')
    initialLocalStorage[StorageKeys.CurrentUser] = { user: { id: 'ann', name: 'Ann' } } // by an earlier version
    phone.restart()
    expect(phone.currentUser.selectors).toMatchObject({ name: 'Ann', media: undefined })
    phone.signIn('bob')
    expect(phone.currentUser.selectors).toMatchObject({ name: '', currentUserId: '' })
  })
})

it('stores nothing of an upload', async () => {
  const file = { basename: 'p1', mediatype: 'image/jpeg', tags: [], created: '' }
  phone.restart({ apiGetUserTags: () => of([]) })
  phone.currentUser.actions.actualizeUser({ user: { media: [{ ...file, basename: '', _uri: 'file://local' }, file] } })
  phone.currentUser.actions.fetchUserTags()
  await settle()
  expect(await load(StorageKeys.CurrentUser)).toMatchObject({ user: { media: [file] } })
})

describe('the account', () => {
  it('is left only when the back end has confirmed its end', async () => {
    const apiDeleteUser = vi.fn(() => ok()).mockReturnValueOnce(failure())
    phone.restart({ apiDeleteUser, apiIsUserGone: () => of(false) })
    phone.currentUser.actions.actualizeUser({ user: { id: 'ann', name: 'Ann' } })
    phone.currentUser.actions.deleteUser()
    await settle()
    expect(phone.logout).not.toHaveBeenCalled()
    expect(phone.currentUser.store.currentUser.state).toMatchObject({
      error: CurrentUserErrors.Unknown,
      user: { name: 'Ann' },
    })

    phone.currentUser.actions.deleteUser()
    phone.currentUser.actions.deleteUser()
    await settle()
    expect(apiDeleteUser.mock.calls).toEqual([
      ['ann', 'token'],
      ['ann', 'token'],
    ])
    expect(phone.logout).toHaveBeenCalledOnce()
    expect(phone.user.name).toBeUndefined()
  })

  it('takes nobody along who has signed in since', async () => {
    const apiDeleteUser = vi.fn(() => timer(90_000).pipe(switchMap(ok)))
    phone.restart({ apiDeleteUser })
    phone.currentUser.actions.deleteUser()
    await settle()
    phone.signIn('bob')
    await settle()
    expect(apiDeleteUser).toHaveBeenCalledOnce()
    expect(phone.logout).not.toHaveBeenCalled()
  })

  it.each([
    { isGone: true, outcome: 'done', signOuts: 1 },
    { isGone: false, outcome: 'failed', signOuts: 0 },
  ])(
    'counts as deleted when only its session is refused and it is gone: $isGone',
    async ({ isGone, outcome, signOuts }) => {
      phone.restart({ apiDeleteUser: () => throwError(() => ({ status: 401 })), apiIsUserGone: () => of(isGone) })
      const deletion = outcomeOf<void>(phone.currentUser.actions.deleteUser, undefined)
      await settle()
      expect(await deletion).toBe(outcome)
      expect(phone.logout).toHaveBeenCalledTimes(signOuts)
    },
  )
})

describe('the link of the confirmation e-mail', () => {
  const { EmailConfirmed } = UserTagType

  it.each([
    { tags: [], answer: () => ok(), verified: [true], after: [EmailConfirmed] },
    { tags: [], answer: () => ok(204), verified: [false], after: [] },
    { tags: [], answer: failure, verified: [false], after: [] },
    { tags: [EmailConfirmed], answer: () => ok(204), verified: [true], after: [EmailConfirmed] },
    { tags: [EmailConfirmed], answer: failure, verified: [], after: [EmailConfirmed] },
  ])('leads where the answer says: $verified', async ({ tags, answer, verified, after }) => {
    const led: boolean[] = []
    const following = emailLinkAnswered$.subscribe((news) => led.push(news.verified))
    phone.restart({ apiVerifyEmail: answer })
    phone.currentUser.actions.actualizeUser({ user: { tags } })
    phone.currentUser.actions.verifyEmail({ token: 'c0ffee' })
    await settle()
    expect(led).toEqual(verified)
    expect(phone.currentUser.selectors.tags).toEqual(after)
    following.unsubscribe()
  })

  it('is said at once to be no longer valid', async () => {
    const answered = vi.fn()
    const following = emailLinkAnswered$.subscribe(answered)
    phone.restart({ apiVerifyEmail: () => throwError(() => ({ status: 400 })) })
    phone.currentUser.actions.verifyEmail({ token: 'c0ffee' })
    await vi.advanceTimersByTimeAsync(0)
    expect(answered).toHaveBeenCalledWith({ verified: false })
    following.unsubscribe()
  })
})
