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

/** The screens with the list of chats. This list already marks unread chats. */
const lists: ReadonlySet<string | undefined> = new Set([AppRoutes.ContactsTab, ContactRoutes.Contacts])

/** The screens on which the user gets no notices about chats and groups. */
const conversationRoutes = new Set([...lists, RootRoutes.Chat, RootRoutes.GroupChat])
const areChatsInFront = () => conversationRoutes.has(Navigator.currentStack.at(-1))

/**
 * In ms. An event that takes longer to arrive was delayed by a lost connection. A notice that waits longer may be
 * outdated.
 */
const LONGEST_WAY = 10_000

const NEVER = Number.NEGATIVE_INFINITY

/**
 * In ms. After a lost connection or a time in the background, a notice waits this long, because a newer notice may
 * replace it.
 */
const SETTLING_TIME = 500

/** Returns what the notice is about: the id of its chat, or the notice's type if it has no chat. */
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

/** Whether the notice is about a person whom the user has blocked. */
const isOfBlocked = ({ type, payload }: LocalNotification) => {
  const { blockedUsers } = context.blockedUsers.selectors
  if (type === NotificationType.Message) return blockedUsers.includes(payload.sender)
  if (type !== NotificationType.Like && type !== NotificationType.Match) return false
  return blockedUsers.some((userId) => userId === payload['holder-id'] || userId === payload['user-id'])
}

/** In ms. The time of the event that the notice is about. Undefined for types without a time. */
const timeOf = ({ type, payload }: LocalNotification) => {
  if (type === NotificationType.Message) return payload.timestamp * 1000
  if (type === NotificationType.GroupMessage) return Date.parse(payload.createdAt)
  if (type === NotificationType.Like || type === NotificationType.Match) return Date.parse(payload.timestamp)
}

interface Raised {
  at: number
  /** Whether the user no longer needs the notice, because they have seen its content or blocked the person. */
  isObsolete: () => boolean
  /** The next notice about the same chat. Notices without a chat are linked by their type. */
  next?: Raised
}

/** Whether a newer notice replaces this one. An obsolete notice doesn't replace any. */
const isOutdone = ({ next }: Raised) => {
  for (let later = next; later; later = later.next) if (!later.isObsolete()) return true
  return false
}

/**
 * Returns a filter that decides whether to show a notice. The user may have opened the chat while the notice waited.
 */
export const createNoticeFilter = () => {
  /** The number of events so far. It shows their order even if the phone's clock is changed. */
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

    /**
     * Adds a notice to the filter. `isWorthTelling` checks later whether to show the notice. `settlingTime` is the time
     * to wait before showing it, in ms.
     */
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
