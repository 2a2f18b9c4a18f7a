import { account } from './en/account'
import { chat } from './en/chat'
import { common } from './en/common'
import { contacts } from './en/contacts'
import { groupChats } from './en/group-chats'
import { media } from './en/media'
import { notifications } from './en/notifications'
import { profile } from './en/profile'
import { quiz } from './en/quiz'
import { settings } from './en/settings'
import { shop } from './en/shop'
import { signIn } from './en/sign-in'
import { spare } from './en/spare'
import { swipes } from './en/swipes'
import { totem } from './en/totem'

export { formatString } from './format-string'

const locales = {
  'en-US': {
    ...common,
    ...signIn,
    ...quiz,
    ...media,
    ...swipes,
    ...profile,
    ...contacts,
    ...chat,
    ...groupChats,
    ...totem,
    ...shop,
    ...notifications,
    ...account,
    ...settings,
    ...spare,
  },
}

/** The only locale so far: every device shows English, whatever its own language. */
export const strings = locales['en-US']
