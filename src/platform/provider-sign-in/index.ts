import { appleSignIn } from './apple'
import { googleSignIn } from './google'
import { snapchatSignIn } from './snapchat'

/** The sign-in dialogs of Apple, Google and Snapchat. In browsers, they are simulated. */
export const providerSignIn = { apple: appleSignIn, google: googleSignIn, snapchat: snapchatSignIn }

export type ProviderSignIn = typeof providerSignIn
