/** The screens for chats, likes and matches. They are small, so they are loaded together. */
export { ContactsScreen } from './screens/contacts/contacts-screen'
export { LikesScreen } from './screens/likes/likes-screen'
export { MatchesScreen } from './screens/matches/matches-screen'
