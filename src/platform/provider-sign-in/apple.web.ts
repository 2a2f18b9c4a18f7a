import type * as native from './apple'
import { chooseTestAccount } from './browser/choose-test-account'

export type { AppleCredential } from './apple'

export const appleSignIn: typeof native.appleSignIn = {
  logIn: async () => {
    const person = await chooseTestAccount('Apple')
    return { user: person, identityToken: `apple-${person}` }
  },
  getCredentialState: async () => 'authorized',
}
