import { context } from '@/context'
import { useStream } from './use-stream'

export const useUnreadLikes = () => useStream(context.likes.selectors.unreadMessages$)

export const useUnreadContacts = () => useStream(context.contacts.selectors.unreadMessages$)

export const useMatch = (userId: string) => useStream(context.matches.selectors.matchById$(userId))
export const useUnreadMatches = () => useStream(context.matches.selectors.unreadMessages$)
