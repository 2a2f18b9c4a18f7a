import { beforeEach, expect, it, vi } from 'vitest'
import type { ApplicationState } from '@/platform/device/app-state'

const phone = vi.hoisted(() => ({ listeners: new Set<(state: ApplicationState) => void>() }))
vi.mock('@/platform/device/app-state', () => ({
  getApplicationState: () => 'active',
  onApplicationStateChange: (listener: (state: ApplicationState) => void) => {
    phone.listeners.add(listener)
    return () => phone.listeners.delete(listener)
  },
}))

const MINUTE = 60_000

/** Launches the application, with the data that previous launches have stored. */
const aStart = async () => {
  phone.listeners.clear()
  vi.resetModules()
  const { Session } = await import('./session')
  const { getStorage } = await import('./storage')
  Session.restore(await getStorage())
  const opened: number[] = []
  Session.start({ trackAppOpen: () => opened.push(Session.session) })
  await vi.advanceTimersByTimeAsync(1000)
  const become = async (state: ApplicationState, after: number) => {
    await vi.advanceTimersByTimeAsync(after)
    for (const listener of phone.listeners) listener(state)
    await vi.advanceTimersByTimeAsync(1000)
  }
  return { Session, opened, become }
}

beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers()
})

it('keeps the installation’s id from the first launch', async () => {
  const { Session: first } = await aStart()
  const { Session: second } = await aStart()

  expect(first.uuid).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/)
  expect(second.uuid).toBe(first.uuid)
})

it('starts a new usage session after a break of more than 30 minutes', async () => {
  const { Session, opened, become } = await aStart()
  localStorage.setItem('swipes-count', '7')
  await become('background', 50 * MINUTE)
  await become('active', 30 * MINUTE - 1000)
  expect(Session.session).toBe(1)

  await become('background', MINUTE)
  await become('active', 31 * MINUTE)

  expect(Session.session).toBe(2)
  expect(opened).toEqual([1, 1, 1])
  expect(localStorage.getItem('swipes-count')).toBe('0')
  expect((await aStart()).Session.session).toBe(2)
})

it('a break begins when the user leaves the application', async () => {
  const { Session } = await aStart()
  for (const listener of phone.listeners) listener('background')
  vi.setSystemTime(Date.now() + 31 * MINUTE)
  for (const listener of phone.listeners) listener('active')
  await vi.advanceTimersByTimeAsync(1000)

  expect(Session.session).toBe(2)
})

it('emits whether the application is in the foreground', async () => {
  const { Session, become } = await aStart()
  const seen: boolean[] = []
  Session.active$.subscribe((isActive) => seen.push(isActive))

  for (const state of ['inactive', 'background', 'active'] as const) await become(state, 1)

  expect(seen).toEqual([true, false, false, true])
})

it('emits when the application returns to the foreground', async () => {
  const { become } = await aStart()
  const { enteredForeground$ } = await import('./foreground')
  const heard: string[] = []
  enteredForeground$.subscribe(() => heard.push('before'))
  await become('background', MINUTE)
  enteredForeground$.subscribe(() => heard.push('meanwhile'))
  expect(heard).toEqual([])
  await become('active', MINUTE)
  expect(heard).toEqual(['before', 'meanwhile'])
})
