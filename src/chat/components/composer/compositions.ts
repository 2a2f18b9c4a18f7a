import { useEffect, useState } from 'react'
import { useIsInFront } from '@/hooks'
import { signedOut$ } from '@/models/auth/auth-news'
import { type Composition, createComposition } from './composition'

let compositions = new Map<string, Composition>()
signedOut$.subscribe(() => {
  compositions = new Map()
})

/**
 * What the user writes in a chat, by the person or group it is to go to. It waits there until the chat is opened again.
 * Chats hold on to the one they were opened with: one that closes after a sign-out leaves nothing to whoever signs in next.
 */
export const compositionFor = (chatId: string) => {
  const held = compositions.get(chatId)
  if (held) return held
  const composition = createComposition()
  compositions.set(chatId, composition)
  return composition
}

export const useComposition = (chatId: string) => {
  const [composition] = useState(() => compositionFor(chatId))
  useEffect(() => composition.rest, [composition])

  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront) composition.closePanel()
  }, [composition, isInFront])
  return composition
}
