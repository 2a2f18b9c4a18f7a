import { context } from '@/context'
import { isAccountBeingDeleted$, sessionRefused$ } from '@/models/auth/auth-news'
import { AuthErrors } from '@/models/auth/auth-state'
import { loginState } from '@/models/auth/login-state'
import { Navigator } from '@/navigation/navigator'
import { showAlert } from '@/platform/dialogs/alert'
import { commonStrings } from '@/resources/strings/en/common'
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

/** The first screen alone would look as if everything was lost. */
const tellOfRefusal = () => showAlert(commonStrings['session-over'], commonStrings['session-over-text'])

/** Starts the signed-in services with the user, and stops them with the sign-out. */
export const runUserServices = () => {
  const following = loginState.isLoggedIn$.subscribe((isLoggedIn) =>
    serve(isLoggedIn ? context.auth.selectors.userId : ''),
  )
  if (context.auth.selectors.error === AuthErrors.WrongToken) tellOfRefusal() // the start was over before this ran
  following.add(
    sessionRefused$.subscribe(() => {
      Navigator.goToInitialScreen()
      if (!isAccountBeingDeleted$.value) tellOfRefusal()
    }),
  )
  return following
}
