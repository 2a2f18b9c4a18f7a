import { choosePerson } from './browser/stand-in-sheet'
import type * as native from './snapchat'

export type { SnapchatUser } from './snapchat'

export const snapchatSignIn: typeof native.snapchatSignIn = {
  logIn: async () => {
    const person = await choosePerson('Snapchat')
    return { accessToken: `snapchat-${person}`, externalId: person }
  },
}
