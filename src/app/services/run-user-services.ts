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

/** Stops the services of the previous user, and starts them for this one. If the id is empty, only stops them. */
const serve = (userId: string) => {
  if (userId === servedUserId) return
  if (servedUserId) stopServing()
  if (!userId) return
  servedUserId = userId
  AuthorizedUserServices.start()
}

/** Explains to the user why they are signed out. Otherwise they might think that their account is lost. */
const showSessionOver = () => showAlert(commonStrings['session-over'], commonStrings['session-over-text'])

/** Starts the services for signed-in users at each sign-in, and stops them at the sign-out. */
export const runUserServices = () => {
  const following = loginState.isLoggedIn$.subscribe((isLoggedIn) =>
    serve(isLoggedIn ? context.auth.selectors.userId : ''),
  )
  // The server may have refused the stored session at launch, before this function was called.
  if (context.auth.selectors.error === AuthErrors.WrongToken) showSessionOver()
  following.add(
    sessionRefused$.subscribe(() => {
      Navigator.goToInitialScreen()
      if (!isAccountBeingDeleted$.value) showSessionOver()
    }),
  )
  return following
}
