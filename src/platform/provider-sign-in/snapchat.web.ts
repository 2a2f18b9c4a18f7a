import { chooseTestAccount } from './browser/choose-test-account'
import type * as native from './snapchat'

export type { SnapchatUser } from './snapchat'

export const snapchatSignIn: typeof native.snapchatSignIn = {
  logIn: async () => {
    const person = await chooseTestAccount('Snapchat')
    return { accessToken: `snapchat-${person}`, externalId: person }
  },
}
