/** The three are small and share most of their code, so they load together. */
export { ContactsScreen } from './screens/contacts/contacts-screen'
export { LikesScreen } from './screens/likes/likes-screen'
export { MatchesScreen } from './screens/matches/matches-screen'
