import { useEffect, useRef } from 'react'
import { firstValueFrom, type Observable } from 'rxjs'
import { useIsInFront } from '@/hooks'
import { announce } from '@/platform/screen/announce'
import { strings } from '@/resources/strings'
import type { MessageBody, ShownMessage } from '../message-row-props'

/** After an outage there may be hundreds. */
const MOST = 3

const wordsOf = (body: MessageBody) => {
  if (body.kind === 'photo' || body.kind === 'video' || body.kind === 'sticker') return strings[body.kind]
  return body.kind === 'gif' ? 'Gif' : body.text
}

const spoken = ({ sender, body }: ShownMessage) => [sender?.name, wordsOf(body)].filter(Boolean).join(': ')

/** Lets the screen reader say what others write while the chat is in front. */
export const useSpokenNews = (
  keys: readonly string[],
  message$: (key: string) => Observable<ShownMessage | undefined>,
) => {
  const isInFront = useIsInFront()
  const newest = useRef(keys[0])

  useEffect(() => {
    const news = keys.slice(0, Math.max(0, keys.indexOf(newest.current ?? ''))).slice(0, MOST)
    newest.current = keys[0]
    if (news.length === 0 || !isInFront) return
    const reading = news.toReversed().map((key) => firstValueFrom(message$(key), { defaultValue: undefined }))
    void Promise.all(reading).then((messages) => {
      const text = messages.flatMap((message) => (message && !message.isOwn ? [spoken(message)] : [])).join('\n')
      if (text) announce(text)
    })
  }, [keys, message$, isInFront])
}
