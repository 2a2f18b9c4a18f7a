import type { GroupChatsDeps } from './group-chats-deps'
import { findMessage, type GroupHistory } from './group-history'

/**
 * Returns the newest loaded message that was sent. Undefined if there is none, or if newer messages may be missing on
 * the phone.
 */
const newestLeft = ({ messages, span }: GroupHistory) => {
  const [key = ''] = messages.newest(messages.unsettled.size + 1).filter((other) => !messages.unsettled.has(other))
  return span.isUpToDate ? messages.get(key) : undefined
}

/** Calls `change` for all loaded groups, because a server event about a message doesn't name the group. */
export const forEachLoadedGroup = (
  deps: GroupChatsDeps,
  messageId: string,
  change: (history: GroupHistory) => void,
) => {
  for (const history of deps.getState().groupMessages.values()) {
    const isHeld = findMessage(history, messageId) !== undefined
    change(history)
    if (isHeld) deps.persist(history.groupId)
  }
}

/** Returns the group whose newest message has this id. */
export const findGroupByLastMessage = ({ getState }: GroupChatsDeps, messageId: string) =>
  Object.values(getState().groups).find(({ lastMessage }) => lastMessage?.id === messageId)

/** Removes messages from the phone. Returns false if the newest message of a group may be unknown after that. */
export const removeLocalMessages = (deps: GroupChatsDeps, messageIds: readonly string[], label: string) => {
  let areLastKnown = true
  for (const id of messageIds) {
    forEachLoadedGroup(deps, id, (history) => deps.removeMessage(label, { history, id }))
    const { groupId = '', lastMessage: gone } = findGroupByLastMessage(deps, id) ?? {}
    if (!gone) continue
    const history = deps.getState().groupMessages.get(groupId)
    const lastMessage = history && newestLeft(history)
    if (lastMessage) deps.replaceLastMessage(label, { groupId, lastMessage })
    // If a number is missing between the two messages, there may be a system message that the phone hasn't loaded.
    areLastKnown &&= lastMessage?.number === gone.number - 1
  }
  return areLastKnown
}
