import { useEffect, useRef, useState } from 'react'
import { firstValueFrom, type Observable } from 'rxjs'
import { getServerDate } from '@/core/server-time'
import { useIsScreenFocused } from '@/hooks'
import { announceToScreenReader } from '@/platform/screen/announce-to-screen-reader'
import { strings } from '@/resources/strings'
import type { MessageBody, ShownMessage } from '../message-row-props'

/** At most this many messages are announced at once. After an outage there may be hundreds of new ones. */
const MOST = 3

const wordsOf = (body: MessageBody) => {
  if (body.kind === 'photo' || body.kind === 'video' || body.kind === 'sticker') return strings[body.kind]
  return body.kind === 'gif' ? 'Gif' : body.text
}

const spoken = ({ sender, body }: ShownMessage) => [sender?.name, wordsOf(body)].filter(Boolean).join(': ')

/**
 * Lets the screen reader announce new messages of others while the chat is focused. Older messages that are loaded
 * later aren't announced.
 */
export const useMessageAnnouncements = (
  keys: readonly string[],
  message$: (key: string) => Observable<ShownMessage | undefined>,
) => {
  const isFocused = useIsScreenFocused()
  const [openedAt] = useState(getServerDate)
  const [listed] = useState(() => new Set<string>())
  const oldest = useRef('')

  useEffect(() => {
    const added = keys.filter((key) => !listed.has(key))
    for (const key of added) listed.add(key)
    const wanted = [oldest.current, ...added.slice(0, MOST)]
    oldest.current = keys.at(-1) ?? ''
    if (added.length === 0 || !isFocused) return
    const reading = wanted.map((key) => firstValueFrom(message$(key), { defaultValue: undefined }))
    void Promise.all(reading).then(([before, ...messages]) => {
      const since = Math.min(openedAt, before?.timestamp ?? openedAt)
      const news = messages.flatMap((message) =>
        message && !message.isOwn && message.timestamp > since ? [spoken(message)] : [],
      )
      if (news.length > 0) announceToScreenReader(news.reverse().join('\n'))
    })
  }, [keys, message$, isFocused, openedAt, listed])
}
