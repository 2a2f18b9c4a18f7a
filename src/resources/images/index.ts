import { account } from './account.generated'
import { chats } from './chats.generated'
import { contacts } from './contacts.generated'
import { notShown } from './not-shown.generated'
import { quiz } from './quiz.generated'
import { shell } from './shell.generated'
import { shop } from './shop.generated'
import { signIn } from './sign-in.generated'
import { swipes } from './swipes.generated'
import { totem } from './totem.generated'

/** The application's own pictures, by name. `artwork/SOURCES.md` explains how to add a picture. */
export const images = {
  ...shell,
  ...signIn,
  ...quiz,
  ...swipes,
  ...chats,
  ...contacts,
  ...totem,
  ...shop,
  ...account,
  ...notShown,
}
