import { exhaustMap, filter, takeUntil } from 'rxjs'
import { startContext } from '@/context/start-context'
import { promisifyAction } from '@/core/framework'
import { goodMoments$ } from '@/core/tries'
import { AuthErrors } from '@/models/auth/auth-state'
import { getCredentials } from '@/models/auth/credentials'
import { login } from '@/models/auth/login'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { applicationState } from '@/platform/device/app-state'
import { signedInStack } from '../root/navigation-root'

const sessionToken = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/

/** Somebody without a network that answers sees what the phone has, when the loading screen has been seen. */
const PATIENCE = 4000

/** Goes on asking whose session it is, unless somebody has left the first screen to sign in or up anew. */
const signInLater = (signIn: () => Promise<unknown>) => {
  const { auth$ } = startContext.auth.store
  const isDecided$ = auth$.pipe(filter(({ id, error }) => id !== '' || error === AuthErrors.WrongToken))
  goodMoments$
    .pipe(
      filter(() => Navigator.currentRoute === AuthRoutes.Initial),
      exhaustMap(signIn),
      takeUntil(isDecided$),
    )
    .subscribe()
}

/** Signs in with the stored session, if there is one. The auth model sets the logged-in flag on that way. */
export const authorize = async () => {
  const { token, userId } = await getCredentials()
  if (!token || !sessionToken.test(token)) return login.setLoggedIn(false)

  // While the back end answers. Woken by a push, Android has no window yet whose edges the screens could ask for.
  if (applicationState() !== 'background') void signedInStack.load()
  const { actions, selectors } = startContext.auth
  const patience = userId ? PATIENCE : undefined
  const signIn = () => promisifyAction(actions.signInByToken, { token, userId, patience })
  await signIn()
  if (selectors.error === AuthErrors.Unknown) signInLater(signIn)
}
