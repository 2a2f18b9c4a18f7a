import { expect, it, vi } from 'vitest'
import type { ChatMessage } from '@/api/rest/records'
import { NotificationType } from './local-notification'
import { createNoticeFilter } from './notice-filter'

it('tells of a message also after the phone’s clock was set back', () => {
  vi.useFakeTimers({ now: 3_600_000 })
  const conversations = createNoticeFilter()
  conversations.noteScreen({ name: 'Chat', params: { userId: 'bob' } })
  conversations.noteScreen({ name: 'Swipes' })

  vi.setSystemTime(0)
  const payload = { sender: 'bob', text: 'Hi', timestamp: 0 } as ChatMessage
  expect(conversations.follow({ type: NotificationType.Message, payload }).isWorthTelling()).toBe(true)
  vi.useRealTimers()
})
