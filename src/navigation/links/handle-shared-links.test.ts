// @vitest-environment happy-dom
import { act } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { VerificationTag } from '@/core/enums'
import { signedOut$ } from '@/models/auth/auth-news'
import { Navigator } from '../navigator'
import { mountScreens } from '../testing/mount-screens'
import { handleSharedLinks } from './handle-shared-links'
import { APP_DOMAIN } from './link-paths'
import { getUserProfileLink } from './profile-link'

const phone = await vi.hoisted(async () => {
  const { BehaviorSubject } = await import('rxjs')
  return {
    open: (_url: string) => {},
    readUser: async (id: string): Promise<unknown> => ({ id }),
    userId$: new BehaviorSubject(''),
    user$: new BehaviorSubject<{ verification?: VerificationTag | null }>({}),
    groups: [] as string[],
  }
})
vi.mock('@/context/launch-context', () => ({
  launchContext: {
    auth: { selectors: { userId$: phone.userId$ } },
    currentUser: { selectors: { user$: phone.user$ } },
  },
}))
vi.mock('./open-group', () => ({ openGroup: (groupId: string) => phone.groups.push(groupId) }))
vi.mock('@/platform/sharing/links', () => ({
  getLaunchUrl: async () => null,
  getPageOrigin: () => undefined,
  onUrlOpened: (listener: (url: string) => void) => {
    phone.open = listener
    return () => {}
  },
}))
vi.mock('@/api/rest', () => ({ api: { user: (id: string) => ({ get: () => phone.readUser(id) }) } }))
vi.mock('@/core/logger', async (original) => ({
  ...(await original<typeof import('@/core/logger')>()),
  Logger: { info: () => {}, error: () => {} },
}))

const later = (time = 500) => act(() => vi.advanceTimersByTimeAsync(time))

let screens: ReturnType<typeof mountScreens>

beforeEach(() => {
  vi.useFakeTimers()
  phone.userId$.next('7')
  phone.user$.next({ verification: null })
  phone.groups.length = 0
  screens = mountScreens()
  screens.draw(true)
  handleSharedLinks()
})
afterEach(() => {
  vi.restoreAllMocks()
  screens.unmount()
  vi.useRealTimers()
})

const copiedLink = (userId: string) => getUserProfileLink(userId).split(/\s/).at(-1) ?? ''

it('opens only the newest link if several arrive within half a second', async () => {
  phone.open(copiedLink('41'))
  await later(400)
  phone.open(copiedLink('42'))
  await later()

  expect(Navigator.navigationState?.routes.map(({ params }) => params)).toEqual([undefined, { userId: '42' }])
})

it('also opens a link without "www."', async () => {
  phone.open(`${APP_DOMAIN.replace('www.', '')}/?userId=42`)
  await later()

  expect(Navigator.currentStack).toEqual(['Profile'])
})

it('opens a link after the sign-in if no user was signed in', async () => {
  phone.userId$.next('')
  phone.open(`${APP_DOMAIN}/?userId=42`)
  await later()
  expect(Navigator.currentStack.at(-1)).toBe('Swipes')

  phone.userId$.next('7')
  await later()

  expect(Navigator.currentStack).toEqual(['Profile'])
})

it.each([100, 500])('doesn’t open a link if the user signs out after %s ms', async (time) => {
  const reading = Promise.withResolvers<unknown>()
  vi.spyOn(phone, 'readUser').mockReturnValue(reading.promise)
  phone.open(`${APP_DOMAIN}/?userId=42`)
  await later(time)
  phone.userId$.next('')
  signedOut$.next({ userId: '7', streamingJWT: '' })
  phone.userId$.next('8')
  reading.resolve({})
  await later()

  expect(Navigator.currentStack.at(-1)).toBe('Swipes')
})

it('shows the feed if the person can’t be fetched', async () => {
  vi.spyOn(phone, 'readUser').mockRejectedValueOnce({ status: 404 })
  act(() => Navigator.navigate('ContactsTab'))
  phone.open(`${APP_DOMAIN}/?userId=42`)
  await later()

  expect(Navigator.currentStack.at(-1)).toBe('Swipes')
})

it('doesn’t open a link while a screen blocks navigation', async () => {
  act(() => Navigator.navigate('VerifyPhoto', { preventNavigate: true }))
  for (const query of ['?userId=42', '?groupId=5f0c2b']) {
    phone.open(`${APP_DOMAIN}/${query}`)
    await later()
  }
  expect(Navigator.currentStack).toEqual(['VerifyPhoto'])
  expect(phone.groups).toEqual([])
})

it('doesn’t join a group if the user has to verify their photo first', async () => {
  phone.user$.next({})
  phone.open(`${APP_DOMAIN}/?groupId=5f0c2b`)
  await later()
  phone.user$.next({ verification: VerificationTag.Required })
  phone.user$.next({ verification: VerificationTag.InProgress })
  await later()
  expect(phone.groups).toEqual([])
})

it.each(['?userId=4a', '?userId=', '?userId=4&userId=5'])('ignores the invalid link query %s', async (query) => {
  const readUser = vi.spyOn(phone, 'readUser')
  phone.open(`${APP_DOMAIN}/${query}`)
  await later()

  expect(readUser).not.toHaveBeenCalled()
})

it('opens a link to a group after the sign-in', async () => {
  phone.userId$.next('')
  for (const query of ['?groupId=5f0c2b', '?groupId=5f/../0c', '?groupId=1&groupId=2', '?groupId=']) {
    phone.open(`${APP_DOMAIN}/${query}`)
    await later()
  }
  expect(phone.groups).toEqual([])

  phone.userId$.next('7')
  await later()
  expect(phone.groups).toEqual(['5f0c2b'])
})
