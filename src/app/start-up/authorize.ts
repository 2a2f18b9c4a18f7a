import { EMPTY, exhaustMap, filter, interval, merge, type Observable, take, takeUntil, takeWhile, timer } from 'rxjs'
import { launchContext } from '@/context/launch-context'
import { bootstrap } from '@/core/bootstrap'
import { promisifyAction } from '@/core/framework'
import { retryDue$ } from '@/core/retries'
import { MINUTE, SECOND } from '@/core/utilities/duration'
import { AuthErrors } from '@/models/auth/auth-state'
import { getCredentials } from '@/models/auth/credentials'
import { getStoredUserId } from '@/models/auth/session'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { getApplicationState } from '@/platform/device/app-state'
import { areWindowInsetsKnown } from '@/platform/screen/window-insets'
import { signedInStackLoader } from '../root/navigation-root'

const sessionToken = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/

/** In ms. If the server doesn't respond by then, the application opens with the stored data. */
const PATIENCE = 4000

/**
 * In ms. The loading screen stays at most this long after a failed first attempt to sign in. Then the user can sign in
 * again.
 */
const LONGEST_WAIT = MINUTE
/** In ms. The time between two attempts to sign in while the loading screen is visible. */
const PAUSE = 3 * SECOND

/** Repeats the sign-in with the stored session until the server responds. Emits when the loading screen may close. */
const signInLater = (signIn: () => Promise<unknown>) => {
  const { auth$ } = launchContext.auth.store
  const isDecided$ = auth$.pipe(filter(({ id, error }) => id !== '' || error === AuthErrors.WrongToken))
  const whileLoading$ = interval(PAUSE).pipe(takeWhile(() => !bootstrap.isInitialized))
  merge(whileLoading$, retryDue$)
    .pipe(
      filter(() => !bootstrap.isInitialized || Navigator.currentRoute === AuthRoutes.Initial),
      exhaustMap(signIn),
      takeUntil(isDecided$),
    )
    .subscribe()
  return merge(isDecided$, timer(LONGEST_WAIT)).pipe(take(1))
}

/**
 * Signs in with the stored session, if there is one. The first screen has to wait until the returned stream completes.
 */
export const authorize = async (): Promise<Observable<unknown>> => {
  // Older versions stored the token without the user's id, so the id is taken from the stored data.
  const { token, userId = getStoredUserId() } = await getCredentials()
  if (!token || !sessionToken.test(token)) return EMPTY

  // Loads the code of the signed-in screens during the request. This code needs a window. There is none if a push has
  // launched the application on Android.
  if (getApplicationState() !== 'background' && areWindowInsetsKnown()) void signedInStackLoader.load()
  const { actions, selectors } = launchContext.auth
  const patience = userId ? PATIENCE : undefined
  const signIn = () => promisifyAction(actions.signInByToken, { token, userId, patience })
  await signIn()
  return selectors.error === AuthErrors.Unknown ? signInLater(signIn) : EMPTY
}
