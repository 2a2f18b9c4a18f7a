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

/** What comes later than that comes after an outage, and what waits longer for its turn is old. */
const LONGEST_WAY = 10_000

/** Since when what the server has kept for the user may arrive. */
const SETTLING_TIME = 500

/** Each chat, and each kind of everything else. */
const subjectOf = ({ type, payload }: LocalNotification) => {
  if (type === NotificationType.Message) return payload.sender
  return payload && 'groupId' in payload ? payload.groupId : type
}

const kindsOfChats: ReadonlySet<NotificationType> = new Set([
  NotificationType.Message,
  NotificationType.GroupMessage,
  NotificationType.GroupMessageAuto,
  NotificationType.GroupChatReshuffled,
])

/** When somebody did it; nothing for what has no time of its own. */
const timeOf = ({ type, payload }: LocalNotification) => {
  if (type === NotificationType.Message) return payload.timestamp * 1000
  if (type === NotificationType.GroupMessage) return Date.parse(payload.createdAt)
  if (type === NotificationType.Like || type === NotificationType.Match) return Date.parse(payload.timestamp)
}

/**
 * Decides what is worth a notice. Of what came while nobody looked or while there was no network, and of what had to wait,
 * only the newest of each chat and kind is. No message is that came before the user looked at the chats, or opened a push
 * which led there.
 */
export const createConversations = () => {
  const newest = new Map<string, { at: number }>()
  let pushOpenedAt = Number.NEGATIVE_INFINITY
  let chatsSeenAt = Number.NEGATIVE_INFINITY

  return {
    notePushOpening: () => {
      pushOpenedAt = Date.now()
    },
    noteRoute: (route?: string) => {
      if (conversationRoutes.has(route)) chatsSeenAt = Date.now()
    },

    /** To be called when the notice is raised. */
    follow: (notification: LocalNotification) => {
      const subject = subjectOf(notification)
      const isOfChat = kindsOfChats.has(notification.type)
      const time = timeOf(notification)
      const isMissed = !Session.active || (time !== undefined && getServerDate() - time > LONGEST_WAY)
      const raised = { at: Date.now() }
      newest.set(subject, raised)
      const isOld = () => isMissed || Date.now() - raised.at > LONGEST_WAY
      const isNews = () => newest.get(subject) === raised || !isOld()
      const isRead = () =>
        isOfChat && (areChatsInFront() || raised.at <= chatsSeenAt || (isMissed && raised.at <= pushOpenedAt))
      return {
        isWorthTelling: () => isNews() && !isRead(),
        settlingTime: isMissed && time !== undefined ? SETTLING_TIME : 0,
      }
    },
  }
}
