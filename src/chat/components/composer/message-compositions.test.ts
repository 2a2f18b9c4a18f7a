import { expect, it, vi } from 'vitest'
import { load, StorageKeys } from '@/core/storage'
import { signedOut$ } from '@/models/auth/auth-news'
import { getMessageComposition } from './message-compositions'

it('keeps a draft when the chat closes, but not after a sign-out', () => {
  const composition = getMessageComposition('ben')
  composition.write('Between us')
  composition.rest()
  expect(getMessageComposition('ben').now.text).toBe('Between us')

  signedOut$.next({ userId: 'anna', streamingJWT: '' })
  composition.rest()
  expect(getMessageComposition('ben').now.text).toBe('')
})

it('stores a draft together with the text that is being sent', async () => {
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
