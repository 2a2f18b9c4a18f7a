import { chooseTestAccount } from './browser/choose-test-account'
import type * as native from './google'

let signedIn = ''

export const googleSignIn: typeof native.googleSignIn = {
  configure: async () => {},
  hasPlayServices: async () => true,
  logIn: async () => {
    signedIn = await chooseTestAccount('Google')
  },
  getIdToken: async () => `google-${signedIn}`,
  isPlayServicesMissing: () => false,
}
