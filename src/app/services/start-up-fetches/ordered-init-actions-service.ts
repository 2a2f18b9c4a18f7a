import {
  concat,
  defer,
  endWith,
  filter,
  firstValueFrom,
  ignoreElements,
  merge,
  race,
  share,
  switchMap,
  take,
  timer,
} from 'rxjs'
import { wsEvents } from '@/api/events'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { errorText } from '@/core/errors'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { repeatUntilDone } from '@/core/retries'
import { AuthMethods } from '@/models/auth/auth-state'
import { Navigator } from '@/navigation/navigator'
import { SwipesRoutes } from '@/navigation/routes'
import { type ActionOnAppInit, getActionsOnAppInit } from './actions-on-app-init'
import { firstCardLoaded$ } from './first-card'
import { getFirstScreenFetches } from './first-screen-fetches'

const LONGEST_FIRST_WAVE = 5000

const tries$ = ({ action }: ActionOnAppInit) => repeatUntilDone(action, {})
const laterTries$ = ({ action }: ActionOnAppInit) => repeatUntilDone(action, {}, { isInBackground: true })

/** Fetches the data of the visible screen first, and then the other data. */
const run$ = defer(() => {
  const isSignedInByToken = context.auth.selectors.authMethod === AuthMethods.SignInToken
  const route = Navigator.currentRoute || SwipesRoutes.Swipes
  const isEnabled = ({ getIsActionEnabled }: ActionOnAppInit) => getIsActionEnabled?.(route, isSignedInByToken) ?? true

  const remaining = getActionsOnAppInit()
  const firstWave = getFirstScreenFetches(route, Boolean(context.currentUser.selectors.mentalAge)).flatMap((key) => {
    const entry = remaining.get(key)
    remaining.delete(key)
    return entry && isEnabled(entry) ? [tries$(entry).pipe(share())] : []
  })
  const isTried = Promise.all(firstWave.map((outcome$) => firstValueFrom(outcome$)))
  const rest$ = defer(() => merge(...[...remaining.values()].filter(isEnabled).map(laterTries$)))

  const isShown$ = concat(isTried, firstCardLoaded$).pipe(ignoreElements(), endWith(undefined))

  return merge(...firstWave, race(isShown$, timer(LONGEST_FIRST_WAVE)).pipe(switchMap(() => rest$)))
})

const logFailure = (error: unknown) =>
  Logger.log({
    service: LoggerServices.OrderedInitActions,
    message: LoggerMessages.OrderedInitActionsError,
    payload: { error: errorText(error) },
  })

/** Fetches data again after a long outage, because the phone may have missed server events. */
const fetchAfterOutage = () => {
  const entries = [...getActionsOnAppInit().values()]
  return merge(...entries.filter(({ fetchAfterWsReconnectionFlag }) => fetchAfterWsReconnectionFlag).map(laterTries$))
}

/**
 * Fetches the signed-in user's data at launch and after the sign-in. After a long outage, fetches again what may have
 * changed.
 */
export const OrderedInitActionsService = createService(() => {
  const start$ = Navigator.navigatorReady$.pipe(filter(Boolean), take(1))
  const running = wsEvents.longOutages$.pipe(switchMap(fetchAfterOutage)).subscribe()
  running.add(start$.pipe(switchMap(() => run$)).subscribe({ error: logFailure }))
  return running
})
