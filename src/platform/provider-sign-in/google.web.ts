import { choosePerson } from './browser/stand-in-sheet'
import type * as native from './google'

let signedIn = ''

export const googleSignIn: typeof native.googleSignIn = {
  configure: async () => {},
  hasPlayServices: async () => true,
  logIn: async () => {
    signedIn = await choosePerson('Google')
  },
  getIdToken: async () => `google-${signedIn}`,
  isForWantOfPlayServices: () => false,
}
