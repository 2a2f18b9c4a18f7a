import type * as native from './apple'
import { choosePerson } from './browser/stand-in-sheet'

export type { AppleLogIn } from './apple'

export const appleSignIn: typeof native.appleSignIn = {
  logIn: async () => {
    const person = await choosePerson('Apple')
    return { user: person, identityToken: `apple-${person}` }
  },
  getCredentialState: async () => 'authorized',
}
