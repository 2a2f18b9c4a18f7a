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

/** Stores the draft each time it changes, so that the next launch can restore it. */
const storeDraft = (chatId: string, { draft$ }: MessageComposition, owned: Record<string, string>) =>
  draft$.pipe(skip(1)).subscribe((draft) => {
    if (owned !== drafts) return // doesn't store the draft of a user who has signed out
    if (draft) owned[chatId] = draft
    else delete owned[chatId]
    storeToPersistence(owned)
  })

/**
 * Returns the state of a chat's message field. `chatId` is the id of the person or group. Unsent text is kept after the
 * chat closes, until the user signs out.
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

  const isFocused = useIsScreenFocused()
  useEffect(() => {
    if (!isFocused) composition.closePanel()
  }, [composition, isFocused])
  return composition
}
