import { signedOut$ } from '@/models/auth/auth-news'

let drafts = new Map<string, string>()
signedOut$.subscribe(() => {
  drafts = new Map()
})

/**
 * What was begun and not sent, by the person to whom it was to go. It waits until the chat is opened again. Chats hold on
 * to those with which they were opened: one that closes after a sign-out leaves nothing to whoever signs in next.
 */
export const openDrafts = () => drafts
