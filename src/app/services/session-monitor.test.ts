import { Subject } from 'rxjs'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { type WsEvent, WsEventType, wsEvents } from '@/api/events'
import { connectToBackEnd } from '@/api/testing/back-end'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import type { BackEnd } from '../../../server/back-end'
import { ANNA_ID } from '../../../server/testing/client'
import { endSessions } from '../../../server/world/sessions'
import { SessionMonitor } from './session-monitor'

const phone = vi.hoisted(() => ({}) as { events$: Subject<WsEvent>; enteredForeground$: Subject<boolean> })
vi.mock('@/api/events/connect-to-server-events', () => ({ connectToServerEvents: () => phone.events$ }))
vi.mock('@/core/foreground', async (importOriginal) => {
  const { Subject } = await import('rxjs')
  phone.enteredForeground$ = new Subject()
  return { ...(await importOriginal<object>()), enteredForeground$: phone.enteredForeground$ }
})

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await connectToBackEnd()
  phone.events$ = new Subject()
  wsEvents.start(ANNA_ID)
  SessionMonitor.start()
})
afterAll(() => {
  SessionMonitor.stop()
  wsEvents.stop()
  return backEnd.close()
})

it.each([
  ['the password changes', () => phone.events$.next({ type: WsEventType.PasswordChanged, payload: {} })],
  ['the application comes to the foreground', () => phone.enteredForeground$.next(true)],
])('signs out an ended session when %s', async (_, happen) => {
  await outcomeOf(context.auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  backEnd.requests.clear()
  happen()
  await vi.waitFor(() => expect(backEnd.requests.find({ path: '/identity' })[0]?.status).toBe(200))
  expect(context.auth.selectors.userId).toBe(ANNA_ID)

  endSessions(backEnd.world, ANNA_ID)
  happen()
  await vi.waitFor(() => expect(context.auth.selectors.userId).toBe(''))
})
