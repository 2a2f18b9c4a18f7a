import { useEffect, useState } from 'react'
import { skip } from 'rxjs'
import { persisted, StorageKeys } from '@/core/storage'
import { useIsScreenFocused } from '@/hooks'
import { signedOut$ } from '@/models/auth/auth-news'
import { createMessageComposition, type MessageComposition } from './message-composition'

const { seed, storeToPersistence } = persisted<Record<string, string>>(StorageKeys.Drafts)

let compositions = new Map<string, MessageComposition>()
let drafts: Record<string, string> | undefined
signedOut$.subscribe(() => {
  compositions = new Map()
  drafts = undefined
})

/** The next start finds what was in the field. */
const storeDraft = (chatId: string, { draft$ }: MessageComposition, owned: Record<string, string>) =>
  draft$.pipe(skip(1)).subscribe((draft) => {
    if (owned !== drafts) return // its writer has signed out
    if (draft) owned[chatId] = draft
    else delete owned[chatId]
    storeToPersistence(owned)
  })

/**
 * What the user writes in a chat, by the person or group it is to go to. It waits there until the chat is opened again.
 * Chats hold on to the one they were opened with: one that closes after a sign-out leaves nothing to whoever signs in next.
 */
export const getMessageComposition = (chatId: string) => {
  const held = compositions.get(chatId)
  if (held) return held
  drafts ??= { ...seed({}) }
  const composition = createMessageComposition(drafts[chatId])
  compositions.set(chatId, composition)
  storeDraft(chatId, composition, drafts)
  return composition
}

export const useMessageComposition = (chatId: string) => {
  const [composition] = useState(() => getMessageComposition(chatId))
  useEffect(() => composition.rest, [composition])

  const isInFront = useIsScreenFocused()
  useEffect(() => {
    if (!isInFront) composition.closePanel()
  }, [composition, isInFront])
  return composition
}
