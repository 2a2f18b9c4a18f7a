import { filter, firstValueFrom } from 'rxjs'
import { context } from '@/core/context'
import { login } from '@/models/auth/login'
import { Navigator } from '../navigator'
import { AuthRoutes } from '../routes'
import { APP_SCHEME, targetOfLink } from './link-paths'

const queryOf = (url: string) => new URLSearchParams(url.replace(/#.*/s, '').replace(/^[^?]*/, ''))

const handleResetPasswordUrl = (url: string) => {
  const query = queryOf(url)
  const params = { email: query.get('email'), token: query.get('token') }
  if (params.email && params.token) Navigator.navigate(AuthRoutes.PasswordReset, params)
}

const handleEmailVerificationUrl = (url: string) => {
  const token = queryOf(url).get('token')
  if (token) Navigator.callWhenNavigationReady(() => context.currentUser.actions.verifyEmail({ token }))
}

/**
 * Opens what an address names, wherever it comes from. Only a password can be reset by somebody who is signed out;
 * at the start it may take a moment until it is known whether somebody is signed in.
 */
export const openLink = async (url: string) => {
  if (url.includes('reset-password')) return handleResetPasswordUrl(url)
  const isLoggedIn = await firstValueFrom(login.isLoggedIn$.pipe(filter((value) => value !== null)))
  if (!isLoggedIn) return
  if (url.includes('email')) return handleEmailVerificationUrl(url)
  const target = targetOfLink(url)
  if (target) Navigator.navigate(target.route, target.params)
}

/** For a push that the user has tapped: `uri` is its path, such as "dialogs/42". Call it once for each tap. */
export const openPush = (uri: string) => openLink(`${APP_SCHEME}${uri}`)
