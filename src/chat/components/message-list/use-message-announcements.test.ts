// @vitest-environment happy-dom
import { of } from 'rxjs'
import { expect, it, vi } from 'vitest'
import { renderHook } from '@/hooks/testing/render-hook'
import type { ShownMessage } from '../message-row-props'
import { useMessageAnnouncements } from './use-message-announcements'

const announce = vi.hoisted(() => vi.fn())
vi.mock('@/platform/screen/announce-to-screen-reader', () => ({ announceToScreenReader: announce }))
vi.mock('@/hooks', () => ({ useIsScreenFocused: () => true }))

/**
 * A number in a key is the message's age in minutes when the chat opens. A message without a number arrives later. The
 * keys of the user's own messages begin with "my".
 */
const message$ = (key: string) => {
  const message: ShownMessage = {
    key,
    isOwn: key.startsWith('my'),
    timestamp: Date.now() - 60_000 * (Number(/\d+/.exec(key)) || -1),
    body: { kind: 'text', text: key },
    delivery: 'sent',
    isEdited: false,
  }
  return of(key ? message : undefined)
}

it.each<{ chat: string; lists: string[][]; said: string[] }>([
  { chat: 'older messages to load', lists: [[], ['1', '2'], ['1', '2', '3', '4']], said: [] },
  {
    chat: 'new messages since the last visit',
    lists: [
      ['my 3', '4'],
      ['1', '2', 'my 3', '4'],
    ],
    said: ['2\n1'],
  },
  {
    chat: 'an unsent message',
    lists: [
      ['my lost', '2'],
      ['my lost', 'Hi', '2'],
      ['my late', 'my lost', 'Hi', '2', '3'],
      ['Hi', '2', '3'],
    ],
    said: ['Hi'],
  },
  { chat: 'no earlier messages', lists: [[], ['Hi'], ['You?', 'Hi']], said: ['Hi', 'You?'] },
  { chat: 'only an unsent message', lists: [[], ['my lost'], ['my lost', 'Hi']], said: ['Hi'] },
  { chat: 'many new messages after an outage', lists: [['1'], ['E', 'D', 'C', 'B', '1']], said: ['C\nD\nE'] },
])('announces new messages only once in a chat with $chat', async ({ lists, said }) => {
  announce.mockClear()
  const { draw } = renderHook(() => useMessageAnnouncements(lists[0] ?? [], message$))
  for (const keys of lists) {
    draw(() => useMessageAnnouncements(keys, message$))
    await new Promise((done) => setTimeout(done))
  }
  expect(announce.mock.calls.flat()).toEqual(said)
})
