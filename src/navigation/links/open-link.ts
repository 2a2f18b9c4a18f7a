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

/**
 * Opens what an address names, wherever it comes from, or says why it can't. Only a password can be reset by somebody
 * who is signed out; at the start it may take a moment until it is known whether somebody is signed in.
 */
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

/** For a push that the user has tapped: `uri` is its path, such as "dialogs/42". Call it once for each tap. */
export const openScreenForPush = (uri: string) => openLink(`${APP_SCHEME}${uri}`)
