import { appleSignIn } from './apple'
import { googleSignIn } from './google'
import { snapchatSignIn } from './snapchat'

/** The providers' own sign-in dialogs. In the browser a sheet plays them. */
export const providerSignIn = { apple: appleSignIn, google: googleSignIn, snapchat: snapchatSignIn }

export type ProviderSignIn = typeof providerSignIn
