import { promisifyAction } from '@/core/framework'
import { startContext } from '@/core/start-context'
import { getCredentials } from '@/models/auth/credentials'
import { login } from '@/models/auth/login'
import { signedInStack } from '@/navigation/navigation-root'

const sessionToken = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/

/** Somebody without a network that answers sees what the phone has, when the loading screen has been seen. */
const PATIENCE = 4000

/** Signs in with the stored session, if there is one. The auth model sets the logged-in flag on that way. */
export const authorize = async () => {
  const { token, userId } = await getCredentials()
  if (token && sessionToken.test(token)) {
    void signedInStack.load() // while the back end answers
    await promisifyAction(startContext.auth.actions.signInByToken, {
      token,
      userId,
      patience: userId ? PATIENCE : undefined,
    })
  } else {
    login.setLoggedIn(false)
  }
}
