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

/** The pictures inside the application by name. A new one is drawn in artwork/pictures; see SOURCES.md there. */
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
