import { signedOut$ } from '@/models/auth/auth-news'

/** What was begun and not sent, by the person to whom it was to go. It waits until the chat is opened again. */
const drafts = new Map<string, string>()
signedOut$.subscribe(() => drafts.clear())

export const draftOf = (userId: string) => drafts.get(userId) ?? ''

export const keepDraft = (userId: string, text: string) => {
  if (text) drafts.set(userId, text)
  else drafts.delete(userId)
}
