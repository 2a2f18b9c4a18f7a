import { context } from '@/core/context'
import { sessionRefused$ } from '@/models/auth/auth-news'
import { login } from '@/models/auth/login'
import { Navigator } from '@/navigation/navigator'
import { AuthorizedUserServices } from './authorized-user-services'

let servedUserId = ''

const stopServing = () => {
  AuthorizedUserServices.stop()
  context.registrationStep.actions.reset()
  servedUserId = ''
}

/** The flag repeats itself; the services run once for each person who is signed in. */
const serve = (userId: string) => {
  if (userId === servedUserId) return
  if (servedUserId) stopServing()
  if (!userId) return
  servedUserId = userId
  AuthorizedUserServices.start()
}

/** Starts the signed-in services with the user, and stops them with the sign-out. */
export const followLogin = () => {
  const following = login.isLoggedIn$.subscribe((isLoggedIn) => serve(isLoggedIn ? context.auth.selectors.userId : ''))
  following.add(sessionRefused$.subscribe(Navigator.goToInitialScreen))
  return following
}
