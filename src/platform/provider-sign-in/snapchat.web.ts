import type * as native from './snapchat'
import { choosePerson } from './stand-in-sheet'

export type { SnapchatUser } from './snapchat'

export const snapchatSignIn: typeof native.snapchatSignIn = {
  logIn: async () => {
    const person = await choosePerson('Snapchat')
    return { accessToken: `snapchat-${person}`, externalId: person }
  },
}
