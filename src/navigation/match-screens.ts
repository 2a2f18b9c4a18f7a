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

/** Whose match the screen is about; nobody's on others. */
export const matchedPersonOn = ({ name, params }: Screen): unknown => {
  if (!celebrating.has(name) || !isRecord(params)) return
  return isRecord(params.matchedUser) ? params.matchedUser.id : params.attendeeId
}

const screensIn = (state?: AnyNavigationState): Screen[] =>
  (state?.routes ?? []).flatMap((route) => [route, ...screensIn(route.state)])

const openMatch = (userId: unknown) =>
  screensIn(navigator.getRootState?.()).find((screen) => matchedPersonOn(screen) === userId)

/** A match that was followed to is told of by the server a moment later, when the connection is back. */
const SERVER_TIME = MINUTE
let followed: { userId?: unknown; at: number } = { at: 0 }

/** Where a link to a match leads: to the screen that shows it already, if there is one. */
export const reuseMatchScreenIfOpen = (destination: Destination): Destination => {
  const [name, params] = destination
  const userId = matchedPersonOn({ name, params })
  if (userId === undefined) return destination
  followed = { userId, at: Date.now() }
  const open = openMatch(userId)
  return open ? ([open.name, open.params] as Destination) : destination
}

/** Whether the person sees this match, or has just been led to it. Telling of it would be telling twice. */
export const isMatchSeen = (userId: string) =>
  openMatch(userId) !== undefined || (followed.userId === userId && Date.now() - followed.at < SERVER_TIME)

export const isMatchScreenFocused$ = Navigator.screen$.pipe(
  map((screen) => screen !== undefined && matchedPersonOn(screen) !== undefined),
)
