/** The match screens share most of their code, so the application loads them together. */
export { MatchCongratulationsDeeplinkScreen } from './screens/match-congratulations/match-congratulations-deeplink-screen'
export { MatchCongratulationsScreen } from './screens/match-congratulations/match-congratulations-screen'
export { SuperMatchCongratulationsScreen } from './screens/match-congratulations/super-match-congratulations-screen'
