import type { UserDetails } from '@/models/people/user-details'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes, RootRoutes } from '@/navigation/routes'

type From = ContactRoutes.Contacts | ContactRoutes.Matches | RootRoutes.Profile

/** Opens the chat with a person. The chat shows `user` until the person's profile is loaded. */
export const openChat = (user: UserDetails, screen: From = ContactRoutes.Contacts) =>
  Navigator.navigate(RootRoutes.Chat, { userId: user.id, name: user.name, userDetails: user, screen })
