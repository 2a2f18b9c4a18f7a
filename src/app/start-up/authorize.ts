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

/** Somebody without a network that answers sees what the phone has, when the loading screen has been seen. */
const PATIENCE = 4000

/** Whoever has looked at the loading screen for so long may sign in anew. */
const LONGEST_WAIT = MINUTE
const PAUSE = 3 * SECOND

/**
 * Goes on asking whose session it is, unless somebody has left the first screen to sign in or up anew. Tells when the first
 * screen may come.
 */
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
 * Signs in with the stored session, if there is one. The auth model sets the logged-in flag on that way. Gives what the
 * first screen still has to wait for: somebody who is signed in would take that of a visitor for the end of their account.
 */
export const authorize = async (): Promise<Observable<unknown>> => {
  const { token, userId = getStoredUserId() } = await getCredentials() // older versions stored the token alone
  if (!token || !sessionToken.test(token)) return EMPTY

  // While the server answers. Without a window, as after a push on Android, the theme would read wrong insets.
  if (getApplicationState() !== 'background' && areWindowInsetsKnown()) void signedInStackLoader.load()
  const { actions, selectors } = launchContext.auth
  const patience = userId ? PATIENCE : undefined
  const signIn = () => promisifyAction(actions.signInByToken, { token, userId, patience })
  await signIn()
  return selectors.error === AuthErrors.Unknown ? signInLater(signIn) : EMPTY
}
