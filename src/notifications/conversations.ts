import { getServerDate } from '@/core/server-time'
import { Session } from '@/core/session'
import { Navigator } from '@/navigation/navigator'
import { AppRoutes, ContactRoutes, RootRoutes } from '@/navigation/routes'
import { type LocalNotification, NotificationType } from './local-notification'

/** Whoever looks at chats sees there what is new. */
const conversationRoutes: ReadonlySet<string | undefined> = new Set([
  RootRoutes.Chat,
  RootRoutes.GroupChat,
  AppRoutes.ContactsTab,
  ContactRoutes.Contacts,
])
const areChatsInFront = () => conversationRoutes.has(Navigator.currentStack.at(-1))

/** What comes later than that comes after an outage. */
const LONGEST_WAY = 10_000

/** Since when what the server has kept for the user may arrive. */
const SETTLING_TIME = 500

interface Missed {
  notification: LocalNotification
  at: number
}

/**
 * Decides which messages are worth a notice. Of those that came while nobody looked or while there was no network only
 * the newest of each chat is, and none that came before the user opened a push: the push led to the chats.
 */
export const createConversations = () => {
  const newest = new Map<string, Missed>()
  let pushOpenedAt = Number.NEGATIVE_INFINITY

  return {
    notePushOpening: () => {
      pushOpenedAt = Date.now()
    },

    /** To be called when the notice is raised. */
    follow: (notification: LocalNotification) => {
      if (notification.type !== NotificationType.Message) return { isWorthTelling: () => true, settlingTime: 0 }
      const { sender, timestamp } = notification.payload
      const isMissed = !Session.active || getServerDate() - timestamp * 1000 > LONGEST_WAY
      const missed = { notification, at: Date.now() }
      if (isMissed) newest.set(sender, missed)
      const isNews = () => !isMissed || (newest.get(sender) === missed && missed.at > pushOpenedAt)
      return { isWorthTelling: () => !areChatsInFront() && isNews(), settlingTime: isMissed ? SETTLING_TIME : 0 }
    },
  }
}
