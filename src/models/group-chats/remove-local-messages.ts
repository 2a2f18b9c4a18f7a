import type { GroupChatsDeps } from './group-chats-deps'
import { findMessage, type GroupHistory } from './group-history'

/** The newest message left; nothing when more may have come unheard. */
const newestLeft = ({ messages, span }: GroupHistory) => {
  const [key = ''] = messages.newest(messages.unsettled.size + 1).filter((other) => !messages.unsettled.has(other))
  return span.isUpToDate ? messages.get(key) : undefined
}

/** An event about a message doesn't say in which group it is. */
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

export const findGroupByLastMessage = ({ getState }: GroupChatsDeps, messageId: string) =>
  Object.values(getState().groups).find(({ lastMessage }) => lastMessage?.id === messageId)

/** Removes messages wherever they are held. Tells whether each group's last message is still known. */
export const removeLocalMessages = (deps: GroupChatsDeps, messageIds: readonly string[], label: string) => {
  let areLastKnown = true
  for (const id of messageIds) {
    forEachLoadedGroup(deps, id, (history) => deps.removeMessage(label, { history, id }))
    const { groupId = '', lastMessage: gone } = findGroupByLastMessage(deps, id) ?? {}
    if (!gone) continue
    const history = deps.getState().groupMessages.get(groupId)
    const lastMessage = history && newestLeft(history)
    if (lastMessage) deps.replaceLastMessage(label, { groupId, lastMessage })
    areLastKnown &&= lastMessage?.number === gone.number - 1 // else a notice may stand between, which no chat holds
  }
  return areLastKnown
}
