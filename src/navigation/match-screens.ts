import { map } from 'rxjs'
import { MINUTE } from '@/core/utilities/duration'
import { isRecord } from '@/core/utilities/is-record'
import { type AnyNavigationState, Navigator, navigator } from './navigator'
import type { Destination } from './route-params'
import { RootRoutes, SwipesRoutes } from './routes'

interface Screen {
  name: string
  params?: object
}

const celebrating = new Set<string>([
  SwipesRoutes.MatchCongratulationsModal,
  SwipesRoutes.SuperMatchCongratulationsModal,
  SwipesRoutes.MatchCongratulationsDeeplinkModal,
  RootRoutes.PerfectMatchModal,
])

/** Returns the id of the matched person if the screen shows a match. Otherwise undefined. */
export const matchedPersonOn = ({ name, params }: Screen): unknown => {
  if (!celebrating.has(name) || !isRecord(params)) return
  return isRecord(params.matchedUser) ? params.matchedUser.id : params.attendeeId
}

const screensIn = (state?: AnyNavigationState): Screen[] =>
  (state?.routes ?? []).flatMap((route) => [route, ...screensIn(route.state)])

const openMatch = (userId: unknown) =>
  screensIn(navigator.getRootState?.()).find((screen) => matchedPersonOn(screen) === userId)

/** In ms. After a link has opened a match, the server's event about this match may arrive this much later. */
const SERVER_TIME = MINUTE
let followed: { userId?: unknown; at: number } = { at: 0 }

/**
 * Returns the screen that a link has to open. If the link leads to a match that is already open, returns the open
 * screen.
 */
export const reuseMatchScreenIfOpen = (destination: Destination): Destination => {
  const [name, params] = destination
  const userId = matchedPersonOn({ name, params })
  if (userId === undefined) return destination
  followed = { userId, at: Date.now() }
  const open = openMatch(userId)
  return open ? ([open.name, open.params] as Destination) : destination
}

/**
 * Whether the user has already seen this match, because a screen or a link has opened it. The match then needs no
 * notice or popup.
 */
export const isMatchSeen = (userId: string) =>
  openMatch(userId) !== undefined || (followed.userId === userId && Date.now() - followed.at < SERVER_TIME)

export const isMatchScreenFocused$ = Navigator.screen$.pipe(
  map((screen) => screen !== undefined && matchedPersonOn(screen) !== undefined),
)
