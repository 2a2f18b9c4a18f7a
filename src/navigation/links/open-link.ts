import { filter, firstValueFrom } from 'rxjs'
import { launchContext } from '@/context/launch-context'
import { loginState } from '@/models/auth/login-state'
import { showAlert } from '@/platform/dialogs/alert'
import { commonStrings } from '@/resources/strings/en/common'
import { reuseMatchScreenIfOpen } from '../match-screens'
import { openFromOutside } from '../navigation-block'
import { Navigator } from '../navigator'
import { AuthRoutes } from '../routes'
import { APP_SCHEME, getLinkDestination } from './link-paths'

const queryOf = (url: string) => new URLSearchParams(url.replace(/#.*/s, '').replace(/^[^?]*/, ''))

const handleResetPasswordUrl = (url: string) => {
  const query = queryOf(url)
  const [email, token] = [query.get('email'), query.get('token')]
  if (email && token) Navigator.navigate(AuthRoutes.PasswordReset, { email, token })
}

const handleEmailVerificationUrl = (url: string) => {
  const token = queryOf(url).get('token')
  if (token) Navigator.callWhenNavigationReady(() => launchContext.currentUser.actions.verifyEmail({ token }))
}

/** Handles a link. Shows an alert if the link only works while a user is signed in, or only while no user is. */
export const openLink = async (url: string) => {
  const isLoggedIn = await firstValueFrom(loginState.isLoggedIn$.pipe(filter((value) => value !== null)))
  if (url.includes('reset-password')) {
    if (isLoggedIn) showAlert(commonStrings['link-for-visitors'], commonStrings['link-for-visitors-text'])
    else handleResetPasswordUrl(url)
    return
  }
  const isOfMail = url.includes('email')
  const destination = getLinkDestination(url)
  if (!isLoggedIn) {
    if (isOfMail || destination) showAlert(commonStrings['link-for-members'], commonStrings['link-for-members-text'])
    return
  }
  if (isOfMail) handleEmailVerificationUrl(url)
  else if (destination) openFromOutside(...reuseMatchScreenIfOpen(destination))
}

/** Opens the screen that belongs to a tapped push. `uri` is the path of a link, such as "dialogs/42". */
export const openScreenForPush = (uri: string) => openLink(`${APP_SCHEME}${uri}`)
