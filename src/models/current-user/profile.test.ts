import { defer, NEVER, type Observable, of, Subject, switchMap, throwError, timer } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import type { ProfileChange, SignedInUser } from '@/api/rest/records'
import { UserTagType, VerificationTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { getStorage, initialLocalStorage, load, StorageKeys, store } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { confirmationLinkChecked$ } from './current-user-news'
import { CurrentUserErrors } from './current-user-state'
import {
  advanceClockByOneMinute,
  annProfile,
  errorResponse,
  simulatedPhone,
  successResponse,
} from './testing/simulated-phone'

describe('a failed fetch', () => {
  const reads = {
    fetchUserTags: { apiGetUserTags: errorResponse },
    fetchUserVerificationTag: { apiGetUserVerificationTag: errorResponse },
    fetchUserInterests: { apiGetUserInterests: errorResponse },
    fetchBadges: { apiGetUserBadges: errorResponse },
    fetchUserExperience: { apiGetUserExperience: errorResponse },
    fetchUserExperimentTags: { apiGetUserExperimentTags: errorResponse },
    fetchUser: { apiGetUser: errorResponse },
  }
  const held = {
    ...{ id: 'ann', name: 'Ann', interests: ['Cars'], tags: [UserTagType.Hidden], experience: 70, level: 3 },
    verification: VerificationTag.Verified,
    badges: { kind: { badgeId: 'kind', status: 'achieved' as const, place: 1 as const } },
  }

  it.each(Object.keys(reads) as (keyof typeof reads)[])('by the action %s changes no data', async (read) => {
    simulatedPhone.restart(reads[read])
    for (const user of [simulatedPhone.user, held]) {
      simulatedPhone.currentUser.actions.actualizeUser({ user })
      const reading = outcomeOf<void>(simulatedPhone.currentUser.actions[read], undefined)
      await advanceClockByOneMinute()
      expect(await reading).toBe('failed')
      expect(simulatedPhone.user).toMatchObject(user)
    }
  })
})

describe('an edit', () => {
  it('is sent again with the next edit if the server has failed', async () => {
    let isReachable = false
    const sent: ProfileChange[] = []
    const onError = vi.fn()
    simulatedPhone.restart({
      apiGetUser: () => of(annProfile),
      apiPatchUser: (_, change) =>
        defer(() => {
          if (isReachable) sent.push(change)
          return isReachable ? successResponse() : errorResponse()
        }),
    })
    const { actions, selectors, store: held } = simulatedPhone.currentUser
    actions.updateUser({ user: { name: 'Anna' }, onError })
    expect(selectors.name).toBe('Anna')
    await advanceClockByOneMinute()
    expect(onError).toHaveBeenCalledOnce()
    expect(held.currentUser.state.error).toBe(CurrentUserErrors.UpdateFailed)

    actions.fetchUser()
    await vi.advanceTimersByTimeAsync(0)
    expect(simulatedPhone.user).toMatchObject({ name: 'Anna', about: 'Climbs' })

    isReachable = true
    actions.updateUser({ user: { about: 'Swims' } })
    await advanceClockByOneMinute()
    expect(sent).toEqual([{ name: 'Anna', about: 'Swims' }])

    actions.fetchUser()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user).toMatchObject({ name: 'Ann', about: 'Climbs' })
  })

  it('doesn’t block the next edit if the server refuses it', async () => {
    const refusal$ = throwError(() => ({ status: 406 }))
    const apiPatchUser = vi.fn((_: string, { about }: ProfileChange) =>
      about === 'Rude' ? refusal$ : successResponse(),
    )
    simulatedPhone.restart({ apiPatchUser, apiGetUser: () => of(annProfile) })
    simulatedPhone.currentUser.actions.updateUser({ user: { about: 'Rude' } })
    await advanceClockByOneMinute()
    simulatedPhone.currentUser.actions.updateUser({ user: { name: 'Anna' } })
    await advanceClockByOneMinute()
    expect(apiPatchUser).toHaveBeenLastCalledWith('ann', { name: 'Anna' })
    simulatedPhone.currentUser.actions.fetchUser()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.about).toBe('Climbs')
  })

  it('is sent after the previous edit, and doesn’t cancel it', async () => {
    const apiPutUserInterests = vi.fn(() => timer(1000).pipe(switchMap(() => successResponse())))
    simulatedPhone.restart({ apiPutUserInterests })
    simulatedPhone.currentUser.actions.updateInterests({ interests: ['Cars'] })
    simulatedPhone.currentUser.actions.updateInterests({ interests: ['Cars', 'Travel'] })
    expect(simulatedPhone.user.interests).toEqual(['Cars', 'Travel'])
    expect(apiPutUserInterests.mock.calls).toEqual([['ann', ['Cars']]])
    await advanceClockByOneMinute()
    expect(apiPutUserInterests).toHaveBeenLastCalledWith('ann', ['Cars', 'Travel'])
  })

  it('isn’t overwritten by a profile that was requested before the edit', async () => {
    const first = new Subject<SignedInUser>()
    const apiGetUser = vi
      .fn<(id: string) => Observable<SignedInUser>>(() => of({ ...annProfile, name: 'Anna' }))
      .mockReturnValueOnce(first)
    simulatedPhone.restart({ apiGetUser, apiPatchUser: () => successResponse() })
    simulatedPhone.currentUser.actions.fetchUser()
    simulatedPhone.currentUser.actions.updateUser({ user: { name: 'Anna' } })
    await advanceClockByOneMinute()
    first.next(annProfile)
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.name).toBe('Anna')
  })

  it('is sent after the next launch if the application was closed too early', async () => {
    const hidden = { visibility: { age: false, zodiac: true } }
    const apiPutUserSettings = vi.fn(() => successResponse()).mockReturnValueOnce(NEVER)
    const answers = { apiGetUser: () => of(annProfile), apiPutUserSettings }
    simulatedPhone.restart(answers)
    simulatedPhone.currentUser.actions.updateSettings(hidden)
    await advanceClockByOneMinute()

    await getStorage()
    simulatedPhone.restart(answers)
    signedInUserChanged$.next() // happens at each launch, when the session is restored
    expect(simulatedPhone.currentUser.selectors.visibility.age).toBe(false)
    simulatedPhone.currentUser.actions.fetchUser()
    await advanceClockByOneMinute()
    expect(apiPutUserSettings.mock.calls).toEqual([
      ['ann', hidden],
      ['ann', hidden],
    ])
    expect(simulatedPhone.currentUser.store.currentUser.state.edits).toEqual({})
  })
})

it('saves the name from the registration if the account has none', async () => {
  const apiPatchUser = vi.fn(() => successResponse())
  simulatedPhone.restart({ apiGetUser: () => of({ ...annProfile, name: '', mentalAge: 0 }), apiPatchUser })
  void store(StorageKeys.UserName, 'Anni')
  void store(StorageKeys.QuizProcessedResult, { mentalAge: 31 })
  simulatedPhone.currentUser.actions.fetchUser()
  await advanceClockByOneMinute()
  expect(simulatedPhone.user).toMatchObject({ name: 'Anni', mentalAge: 31 })
  expect(apiPatchUser).toHaveBeenCalledExactlyOnceWith('ann', { name: 'Anni', mentalAge: 31 })
})

it('fetches the profile as soon as a visitor signs in', async () => {
  simulatedPhone.signIn('')
  simulatedPhone.restart({ apiGetUser: () => of(annProfile) })
  const finalize = vi.fn()
  simulatedPhone.currentUser.actions.fetchUser({ options: { finalize } })
  await advanceClockByOneMinute()
  expect(finalize).toHaveBeenCalledOnce()
  simulatedPhone.signIn('ann')
  await advanceClockByOneMinute()
  expect(simulatedPhone.user.name).toBe('Ann')
})

it('fetches the user’s tags again if they have changed during the fetch', async () => {
  const late = new Subject<UserTagType[]>()
  const apiGetUserTags = vi.fn<() => Observable<UserTagType[]>>(() => of([])).mockReturnValueOnce(late)
  simulatedPhone.restart({ apiGetUserTags })
  simulatedPhone.currentUser.actions.fetchUserTags()
  simulatedPhone.currentUser.actions.actualizeUser({ user: { tags: [] } })
  late.next([UserTagType.Scam])
  await advanceClockByOneMinute()
  expect(simulatedPhone.user.tags).toEqual([])
})

it.each([
  { held: [UserTagType.Hidden], outcome: 'done', tags: [UserTagType.Hidden] },
  { held: [], outcome: 'failed', tags: [] },
])('ends the request to hide the profile as “$outcome” after a server error', async ({ held, outcome, tags }) => {
  simulatedPhone.restart({ apiPutUserTag: errorResponse, apiGetUserTags: () => of(held) })
  simulatedPhone.currentUser.actions.actualizeUser({ user: { tags: [] } })
  const hiding = outcomeOf(simulatedPhone.currentUser.actions.applyUserTag, { tag: UserTagType.Hidden })
  await advanceClockByOneMinute()
  expect(await hiding).toBe(outcome)
  expect(simulatedPhone.user.tags).toEqual(tags)
})

describe('the next user on this phone', () => {
  it('sees nothing of the previous user, even if responses arrive late', async () => {
    const late = new Subject<SignedInUser>()
    simulatedPhone.restart({
      apiGetUser: (id) => (id === 'ann' ? late : of({ ...annProfile, id: 'bob', name: 'Bob' })),
    })
    simulatedPhone.currentUser.actions.actualizeUser({ user: { tags: [UserTagType.Scam], about: 'Secret' } })
    simulatedPhone.currentUser.actions.fetchUser()
    simulatedPhone.signIn('')
    simulatedPhone.signIn('bob')
    late.next(annProfile)
    await advanceClockByOneMinute()
    expect(simulatedPhone.user).toMatchObject({ id: 'bob', name: 'Bob', about: 'Climbs' })
    expect(simulatedPhone.user.tags).toBeUndefined()
    expect(JSON.stringify({ ...localStorage })).not.toContain('Secret')
  })

  it('doesn’t see the stored profile of the previous user', () => {
    simulatedPhone.signIn('')
    // Older versions stored the profile like this, without a separate key for its owner's id.
    initialLocalStorage[StorageKeys.CurrentUser] = { user: { id: 'ann', name: 'Ann' } }
    simulatedPhone.restart()
    expect(simulatedPhone.currentUser.selectors).toMatchObject({ name: 'Ann', media: undefined })
    simulatedPhone.signIn('bob')
    expect(simulatedPhone.currentUser.selectors).toMatchObject({ name: '', currentUserId: '' })
  })
})

it('doesn’t store a photo on the phone while it is being uploaded', async () => {
  const file = { basename: 'p1', mediatype: 'image/jpeg', tags: [], created: '' }
  simulatedPhone.restart({ apiGetUserTags: () => of([]) })
  simulatedPhone.currentUser.actions.actualizeUser({
    user: { media: [{ ...file, basename: '', _uri: 'file://local' }, file] },
  })
  simulatedPhone.currentUser.actions.fetchUserTags()
  await advanceClockByOneMinute()
  expect(await load(StorageKeys.CurrentUser)).toMatchObject({ user: { media: [file] } })
})

describe('deleting the account', () => {
  it('signs the user out only after the server has confirmed the deletion', async () => {
    const apiDeleteUser = vi.fn(() => successResponse()).mockReturnValueOnce(errorResponse())
    simulatedPhone.restart({ apiDeleteUser, apiIsUserGone: () => of(false) })
    simulatedPhone.currentUser.actions.actualizeUser({ user: { id: 'ann', name: 'Ann' } })
    simulatedPhone.currentUser.actions.deleteUser()
    await advanceClockByOneMinute()
    expect(simulatedPhone.logout).not.toHaveBeenCalled()
    expect(simulatedPhone.currentUser.store.currentUser.state).toMatchObject({
      error: CurrentUserErrors.Unknown,
      user: { name: 'Ann' },
    })

    simulatedPhone.currentUser.actions.deleteUser()
    simulatedPhone.currentUser.actions.deleteUser()
    await advanceClockByOneMinute()
    expect(apiDeleteUser.mock.calls).toEqual([
      ['ann', 'token'],
      ['ann', 'token'],
    ])
    expect(simulatedPhone.logout).toHaveBeenCalledOnce()
    expect(simulatedPhone.user.name).toBeUndefined()
  })

  it('doesn’t sign out the next user if the response arrives late', async () => {
    const apiDeleteUser = vi.fn(() => timer(90_000).pipe(switchMap(successResponse)))
    simulatedPhone.restart({ apiDeleteUser })
    simulatedPhone.currentUser.actions.deleteUser()
    await advanceClockByOneMinute()
    simulatedPhone.signIn('bob')
    await advanceClockByOneMinute()
    expect(apiDeleteUser).toHaveBeenCalledOnce()
    expect(simulatedPhone.logout).not.toHaveBeenCalled()
  })

  it.each([
    { isGone: true, outcome: 'done', signOuts: 1 },
    { isGone: false, outcome: 'failed', signOuts: 0 },
  ])(
    'checks whether the account exists after a refused session, and ends as “$outcome”',
    async ({ isGone, outcome, signOuts }) => {
      simulatedPhone.restart({
        apiDeleteUser: () => throwError(() => ({ status: 401 })),
        apiIsUserGone: () => of(isGone),
      })
      const deletion = outcomeOf<void>(simulatedPhone.currentUser.actions.deleteUser, undefined)
      await advanceClockByOneMinute()
      expect(await deletion).toBe(outcome)
      expect(simulatedPhone.logout).toHaveBeenCalledTimes(signOuts)
    },
  )
})

describe('the link in the confirmation e-mail', () => {
  const { EmailConfirmed } = UserTagType

  it.each([
    { tags: [], answer: () => successResponse(), verified: [true], after: [EmailConfirmed] },
    { tags: [], answer: () => successResponse(204), verified: [false], after: [] },
    { tags: [], answer: errorResponse, verified: [false], after: [] },
    { tags: [EmailConfirmed], answer: () => successResponse(204), verified: [true], after: [EmailConfirmed] },
    { tags: [EmailConfirmed], answer: errorResponse, verified: [], after: [EmailConfirmed] },
  ])('emits these results of the confirmation: $verified', async ({ tags, answer, verified, after }) => {
    const led: boolean[] = []
    const following = confirmationLinkChecked$.subscribe((news) => led.push(news.verified))
    simulatedPhone.restart({ apiVerifyEmail: answer })
    simulatedPhone.currentUser.actions.actualizeUser({ user: { tags } })
    simulatedPhone.currentUser.actions.verifyEmail({ token: 'c0ffee' })
    await advanceClockByOneMinute()
    expect(led).toEqual(verified)
    expect(simulatedPhone.currentUser.selectors.tags).toEqual(after)
    following.unsubscribe()
  })

  it('is reported as invalid at once if the server refuses it', async () => {
    const answered = vi.fn()
    const following = confirmationLinkChecked$.subscribe(answered)
    simulatedPhone.restart({ apiVerifyEmail: () => throwError(() => ({ status: 400 })) })
    simulatedPhone.currentUser.actions.verifyEmail({ token: 'c0ffee' })
    await vi.advanceTimersByTimeAsync(0)
    expect(answered).toHaveBeenCalledWith({ verified: false })
    following.unsubscribe()
  })
})
