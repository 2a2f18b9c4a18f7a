import { api } from '@/api/rest'
import { context } from '@/context'
import { getServerDate } from '@/core/server-time'
import { Session } from '@/core/session'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { otherUserIdOf } from '@/models/people/user-event'
import { isMatchSeen, matchedPersonOn } from '@/navigation/match-screens'
import { Navigator } from '@/navigation/navigator'
import { AppRoutes, ContactRoutes, RootRoutes } from '@/navigation/routes'
import { type LocalNotification, NotificationType } from './local-notification'

/** Where the chats are listed, and marked if there is something new. */
const lists: ReadonlySet<string | undefined> = new Set([AppRoutes.ContactsTab, ContactRoutes.Contacts])

/** Whoever looks at chats isn't disturbed there by what is said in others. */
const conversationRoutes = new Set([...lists, RootRoutes.Chat, RootRoutes.GroupChat])
const areChatsInFront = () => conversationRoutes.has(Navigator.currentStack.at(-1))

/** What comes later than that comes after an outage, and what waits longer for its turn is old. */
const LONGEST_WAY = 10_000

const NEVER = Number.NEGATIVE_INFINITY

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

/** Whether the user has blocked the person who wrote, liked or matched. */
const isOfBlocked = ({ type, payload }: LocalNotification) => {
  const { blockedUsers } = context.blockedUsers.selectors
  if (type === NotificationType.Message) return blockedUsers.includes(payload.sender)
  if (type !== NotificationType.Like && type !== NotificationType.Match) return false
  return blockedUsers.some((userId) => userId === payload['holder-id'] || userId === payload['user-id'])
}

/** When somebody did it; nothing for what has no time of its own. */
const timeOf = ({ type, payload }: LocalNotification) => {
  if (type === NotificationType.Message) return payload.timestamp * 1000
  if (type === NotificationType.GroupMessage) return Date.parse(payload.createdAt)
  if (type === NotificationType.Like || type === NotificationType.Match) return Date.parse(payload.timestamp)
}

interface Raised {
  at: number
  /** Whether the user has seen the content elsewhere, or has blocked the person. */
  isObsolete: () => boolean
  /** Of the same chat or kind. */
  next?: Raised
}

/** Whether a newer notice replaces this one. An obsolete notice replaces none. */
const isOutdone = ({ next }: Raised) => {
  for (let later = next; later; later = later.next) if (!later.isObsolete()) return true
  return false
}

/**
 * Decides what is worth a notice. Of what came while nobody looked or while there was no network, and of what had to wait,
 * only the newest of each chat and kind is. No message is whose chat, or the list of them, was looked at since, or that
 * came unseen before a push was opened. And no match is that the user has come to since.
 */
export const createNoticeFilter = () => {
  /** Counts what happens, to tell what came before what. The phone's clock can be set back. */
  let count = 0
  const next = () => ++count

  const newest = new Map<string, Raised>()
  let pushOpenedAt = NEVER
  let listSeenAt = NEVER
  const chatsSeenAt = new Map<unknown, number>()
  const matchesSeenAt = new Map<unknown, number>()

  return {
    notePushOpening: () => {
      pushOpenedAt = next()
    },
    noteScreen: (screen?: { name: string; params?: object }) => {
      const { userId, groupId }: { userId?: unknown; groupId?: unknown } = screen?.params ?? {}
      if (screen?.name === RootRoutes.Chat) chatsSeenAt.set(userId, next())
      if (screen?.name === RootRoutes.GroupChat) chatsSeenAt.set(groupId, next())
      if (lists.has(screen?.name)) listSeenAt = next()
      if (screen) matchesSeenAt.set(matchedPersonOn(screen), next())
    },

    /** To be called when the notice is raised. */
    follow: (notification: LocalNotification) => {
      const subject = subjectOf(notification)
      const isOfChat = kindsOfChats.has(notification.type)
      const isSeenThere = isOfChat && areChatsInFront()
      const time = timeOf(notification)
      const isMissed = !Session.active || (time !== undefined && getServerDate() - time > LONGEST_WAY)
      const at = next()
      const raisedAt = Date.now()
      const isRead = () =>
        isOfChat && at <= Math.max(listSeenAt, chatsSeenAt.get(subject) ?? NEVER, isMissed ? pushOpenedAt : NEVER)
      const isMatchKnown = () => {
        if (notification.type !== NotificationType.Match) return false
        const userId = otherUserIdOf(notification.payload, api.userId)
        return at <= (matchesSeenAt.get(userId) ?? NEVER) || isMatchSeen(userId)
      }
      const raised: Raised = { at, isObsolete: () => isRead() || isMatchKnown() || isOfBlocked(notification) }
      const before = newest.get(subject)
      if (before) before.next = raised
      newest.set(subject, raised)
      const isOld = () => isMissed || hasTimePassed(raisedAt, LONGEST_WAY)
      return {
        isWorthTelling: () => !isSeenThere && !raised.isObsolete() && !(isOld() && isOutdone(raised)),
        settlingTime: isMissed && time !== undefined ? SETTLING_TIME : 0,
      }
    },
  }
}
