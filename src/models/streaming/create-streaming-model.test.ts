import { throwError } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { loadSecret, StorageKeys, storeSecret } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import type { BackEnd } from '../../../server/back-end'
import { createStreamingModel } from './create-streaming-model'

let backEnd: BackEnd
let model: ReturnType<typeof createStreamingModel>
let userId = ''

const signInAs = async (email?: string) => {
  userId = await signIn(email)
  signedInUserChanged$.next()
}

beforeEach(async () => {
  backEnd = await connectToBackEnd()
  await signInAs()
  model = createStreamingModel({ getCurrentUserId: () => userId })
})

afterEach(async () => {
  model.actions.reset()
  model.dispose()
  await backEnd.close()
})

const tokens = { path: /^\/streaming\/identity/ }

it('stores the streaming token in the secure storage, and loads it at the next launch', async () => {
  localStorage.setItem(StorageKeys.Streaming, '{"jwt":"in the clear"}')
  model.actions.getJWT()
  await vi.waitFor(() => expect(model.selectors.jwt).not.toBe(''))
  await vi.waitFor(async () => expect(await loadSecret(StorageKeys.Streaming)).toBe(model.selectors.jwt))
  expect(JSON.stringify({ ...localStorage })).not.toContain(model.selectors.jwt)

  const next = createStreamingModel({ getCurrentUserId: () => userId })
  await vi.waitFor(() => expect(localStorage.getItem(StorageKeys.Streaming)).toBeNull())
  await vi.waitFor(() => expect(next.selectors.jwt).toBe(model.selectors.jwt))
  next.dispose()
})

it('keeps the streaming token when a newer fetch fails', async () => {
  model.actions.getJWT()
  await vi.waitFor(() => expect(model.selectors.jwt).not.toBe(''))
  const { jwt } = model.selectors

  backEnd.faults.fail(tokens, 500, 1)
  model.actions.getJWT()
  await vi.waitFor(() => expect(model.store.streaming.state.error).toBeTruthy())
  expect(model.selectors.jwt).toBe(jwt)

  model.actions.getJWT()
  await vi.waitFor(() => expect(backEnd.requests.find(tokens)).toHaveLength(3))
})

it('uses the stored streaming token when the first fetch fails', async () => {
  await storeSecret(StorageKeys.Streaming, 'stored')
  const offline = { apiGetStreamingIdentity: () => throwError(() => new Error('offline')) }
  const next = createStreamingModel({ getCurrentUserId: () => userId }, offline)
  next.actions.getJWT()
  await vi.waitFor(() => expect(next.store.streaming.state).toEqual({ jwt: 'stored', error: 'offline' }))
  next.dispose()

  const last = createStreamingModel({ getCurrentUserId: () => userId })
  signedOut$.next({ userId, streamingJWT: '' })
  expect(await loadSecret(StorageKeys.Streaming)).toBeNull()
  expect(last.selectors.jwt).toBe('')
  last.dispose()
})

it('never uses the previous user’s streaming token for the next user', async () => {
  backEnd.faults.delay(tokens, 100)
  model.actions.getJWT()
  await vi.waitFor(() => expect(backEnd.requests.find(tokens)).toHaveLength(1))
  model.actions.reset()
  await signInAs('newcomer@example.org')
  await new Promise((passed) => setTimeout(passed, 200))
  expect(model.selectors.jwt).toBe('')
  expect(await loadSecret(StorageKeys.Streaming)).toBeNull()
})

it('a newer fetch of the streaming token replaces an unanswered one', async () => {
  const end = backEnd.faults.silence(tokens)
  model.actions.getJWT()
  await vi.waitFor(() => expect(backEnd.requests.find(tokens)).toHaveLength(1))
  end()
  model.actions.getJWT()
  await vi.waitFor(() => expect(model.selectors.jwt).not.toBe(''))
})
