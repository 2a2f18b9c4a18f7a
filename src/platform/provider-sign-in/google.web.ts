import type * as native from './google'
import { choosePerson } from './stand-in-sheet'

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
