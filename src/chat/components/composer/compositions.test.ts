import { expect, it } from 'vitest'
import { signedOut$ } from '@/models/auth/auth-news'
import { compositionFor } from './compositions'

it('keeps what was begun in a chat, and leaves nothing to the next person on this phone, however late the chat closes', () => {
  const composition = compositionFor('ben')
  composition.write('Between us')
  composition.rest()
  expect(compositionFor('ben').now.text).toBe('Between us')

  signedOut$.next({ userId: 'anna', streamingJWT: '' })
  composition.rest()
  expect(compositionFor('ben').now.text).toBe('')
})
