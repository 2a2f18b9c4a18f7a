import type { Pictures } from '../picture'
import { account, notShown } from './account'
import { chats } from './chats'
import { contacts } from './contacts'
import { quiz } from './quiz'
import { shell } from './shell'
import { shop } from './shop'
import { signIn } from './sign-in'
import { swipes } from './swipes'
import { totem } from './totem'

/** Every area of the application with its pictures; the index is written under the same names. */
export const areas: Record<string, Pictures> = {
  shell,
  'sign-in': signIn,
  quiz,
  swipes,
  chats,
  contacts,
  totem,
  shop,
  account,
  'not-shown': notShown,
}
