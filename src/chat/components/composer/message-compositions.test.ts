import { expect, it, vi } from 'vitest'
import { load, StorageKeys } from '@/core/storage'
import { signedOut$ } from '@/models/auth/auth-news'
import { getMessageComposition } from './message-compositions'

it('keeps what was begun in a chat, and leaves nothing to the next person on this phone, however late the chat closes', () => {
  const composition = getMessageComposition('ben')
  composition.write('Between us')
  composition.rest()
  expect(getMessageComposition('ben').now.text).toBe('Between us')

  signedOut$.next({ userId: 'anna', streamingJWT: '' })
  composition.rest()
  expect(getMessageComposition('ben').now.text).toBe('')
})

it('stores what was begun, and what may not have arrived', async () => {
  const composition = getMessageComposition('ann')
  const arrival = Promise.withResolvers<void>()
  composition.write('One')
  composition.keepWhile(arrival.promise, 'One')
  composition.finish()
  composition.write('Two')
  await vi.waitFor(async () => expect(await load(StorageKeys.Drafts)).toEqual({ ann: 'One\nTwo' }))

  arrival.resolve()
  await vi.waitFor(async () => expect(await load(StorageKeys.Drafts)).toEqual({ ann: 'Two' }))
  composition.finish()
  await vi.waitFor(async () => expect(await load(StorageKeys.Drafts)).toEqual({}))
})
