import type { UserDetails } from '@/models/people/user-details'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes, RootRoutes } from '@/navigation/routes'

type From = ContactRoutes.Contacts | ContactRoutes.Matches | RootRoutes.Profile

/** Opens the chat with somebody. What is known of them shows there until the rest has come. */
export const openChat = (user: UserDetails, screen: From = ContactRoutes.Contacts) =>
  Navigator.navigate(RootRoutes.Chat, { userId: user.id, name: user.name, userDetails: user, screen })
