import { expect, it } from 'vitest'
import { signedOut$ } from '@/models/auth/auth-news'
import { openDrafts } from './drafts'

it('leaves nothing to the next person on this phone, however late a chat closes', () => {
  const drafts = openDrafts()
  signedOut$.next({ userId: 'anna', streamingJWT: '' })
  drafts.set('ben', 'Between us')
  expect(openDrafts().get('ben')).toBeUndefined()
})
