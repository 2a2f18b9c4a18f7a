/** They share all but a few lines, so they load together. */
export { MatchCongratulationsDeeplinkScreen } from './screens/match-congratulations/match-congratulations-deeplink-screen'
export { MatchCongratulationsScreen } from './screens/match-congratulations/match-congratulations-screen'
export { SuperMatchCongratulationsScreen } from './screens/match-congratulations/super-match-congratulations-screen'
