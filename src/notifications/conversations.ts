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
 * Decides what is worth a notice. Of what came while nobody looked or while there was no network only the newest of each
 * chat and kind is. No message is that came before the user opened a push: the push led to the chats.
 */
export const createConversations = () => {
  const newest = new Map<string, { at: number }>()
  let pushOpenedAt = Number.NEGATIVE_INFINITY

  return {
    notePushOpening: () => {
      pushOpenedAt = Date.now()
    },

    /** To be called when the notice is raised. */
    follow: (notification: LocalNotification) => {
      const subject = subjectOf(notification)
      const isOfChat = kindsOfChats.has(notification.type)
      const time = timeOf(notification)
      const isMissed = !Session.active || (time !== undefined && getServerDate() - time > LONGEST_WAY)
      const missed = { at: Date.now() }
      if (isMissed) newest.set(subject, missed)
      const isNews = () => !isMissed || newest.get(subject) === missed
      const isRead = () => isOfChat && (areChatsInFront() || (isMissed && missed.at <= pushOpenedAt))
      return {
        isWorthTelling: () => isNews() && !isRead(),
        settlingTime: isMissed && time !== undefined ? SETTLING_TIME : 0,
      }
    },
  }
}
