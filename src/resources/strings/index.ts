import { accountStrings } from './en/account'
import { chatStrings } from './en/chat'
import { commonStrings } from './en/common'
import { contactsStrings } from './en/contacts'
import { groupChatsStrings } from './en/group-chats'
import { mediaStrings } from './en/media'
import { notificationsStrings } from './en/notifications'
import { profileStrings } from './en/profile'
import { quizStrings } from './en/quiz'
import { settingsStrings } from './en/settings'
import { shopStrings } from './en/shop'
import { signInStrings } from './en/sign-in'
import { swipesStrings } from './en/swipes'
import { totemStrings } from './en/totem'
import { unusedStrings } from './en/unused'

export { formatString } from './format-string'

const locales = {
  'en-US': {
    ...commonStrings,
    ...signInStrings,
    ...quizStrings,
    ...mediaStrings,
    ...swipesStrings,
    ...profileStrings,
    ...contactsStrings,
    ...chatStrings,
    ...groupChatsStrings,
    ...totemStrings,
    ...shopStrings,
    ...notificationsStrings,
    ...accountStrings,
    ...settingsStrings,
    ...unusedStrings,
  },
}

/** Most texts of the application. They are always in English. */
export const strings = locales['en-US']
