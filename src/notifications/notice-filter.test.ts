import { expect, it, vi } from 'vitest'
import type { ChatMessage } from '@/api/rest/records'
import { NotificationType } from './local-notification'
import { createNoticeFilter } from './notice-filter'

it('shows notices of new messages even if the phone’s clock is wrong', () => {
  vi.useFakeTimers({ now: 3_600_000 })
  const conversations = createNoticeFilter()
  conversations.noteScreen({ name: 'Chat', params: { userId: 'bob' } })
  conversations.noteScreen({ name: 'Swipes' })

  vi.setSystemTime(0)
  const payload = { sender: 'bob', text: 'Hi', timestamp: 0 } as ChatMessage
  expect(conversations.follow({ type: NotificationType.Message, payload }).isWorthTelling()).toBe(true)
  vi.useRealTimers()
})
