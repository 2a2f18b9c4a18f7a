import { createServerEventListener, type WsEventPayloads as Payloads, WsEventType } from '@/api/events'
import type { MessageReactionType } from '@/core/enums'
import type { DialogHistory } from './dialog-history'
import { type DialogMessage, messageKeyOf, otherPersonIdOf, wsMessageAdapter } from './dialog-message'
import { addLocalMessageData } from './local-message-data'
import type { MessagesDeps } from './messages-deps'
import { MessagesError, sendingErrorOf } from './messages-error'
import { addKnownTotemAction } from './use-cases/add-known-totem'

const onEvent = createServerEventListener('messages')

type Names = Pick<Payloads[WsEventType.MessageRemoved], 'id' | 'tag' | 'senderId' | 'recipientId'>

const namedIn = ({ id, tag, senderId, recipientId: recipient }: Names) => ({
  id: String(id),
  tag: messageKeyOf({ id, tag, recipient }),
  sender: String(senderId),
})

/**
 * Adds the missing owner to each reaction in a server event. A new reaction is always from the recipient of the
 * message.
 */
const ownedReactions = ({ recipient, reactions = [] }: DialogMessage, reactionTypes: MessageReactionType[]) =>
  reactionTypes.map(
    (type) =>
      reactions.find(({ reactionType }) => reactionType === type) ?? {
        reactionType: type,
        ownerUserId: Number(recipient),
      },
  )

/** Whether the server's copy of the message is already loaded, so that the copy in the server event can be ignored. */
const isKnown = ({ messages }: DialogHistory, { tag, id, status }: DialogMessage) => {
  const held = messages.get(tag)
  return held !== undefined && !held._isUnsent && held.id === id && held.status === status
}

/** Creates the functions that apply server events to the chats. */
export const createMessageEventHandlers = (deps: MessagesDeps) => {
  const takeIn = (dialog: DialogHistory, copy: DialogMessage, label: string) => {
    const message = (!isKnown(dialog, copy) && addLocalMessageData(dialog, copy)) || undefined
    const isAnswer = message?.outgoing === false && dialog.firstOutgoingMessageSent
    deps.receiveMessage(label, { dialog, copy, message })
    if (!message) return
    if (sendingErrorOf(message) === MessagesError.PaymentRequired)
      deps.setError(label, { error: MessagesError.PaymentRequired })
    deps.persist(dialog.userId)
    if (isAnswer && !dialog.hasMetTotem) addKnownTotemAction({ dialog })
  }
  /** Changes the chat between the user and another person. The order of the two ids doesn't matter. */
  const between = (one: string | undefined, other: string | undefined, change: (dialog: DialogHistory) => void) => {
    const me = deps.getCurrentUserId()
    if (!me || !one || !other) return
    deps.inDialog(String(one) === me ? String(other) : String(one), change)
  }

  return {
    /** Handles a new message from the other person or from the user. */
    receive: (payload: Payloads[WsEventType.Message], label: string) => {
      const me = deps.getCurrentUserId()
      if (!me) return
      const copy = wsMessageAdapter(payload, me)
      const peer = otherPersonIdOf(copy)
      // Ignores invalid messages, and messages between other people.
      if (!peer || !copy.tag || !(copy.outgoing || copy.recipient === me)) return
      deps.inDialog(peer, (dialog) => takeIn(dialog, copy, label))
    },

    see: ({ sender, recipient }: Payloads[WsEventType.MessagesSeen], label: string) =>
      between(sender, recipient, (dialog) => deps.readAllUnreadMessages(label, { dialog, sender: String(sender) })),

    update: ({ text, sent, ...names }: Payloads[WsEventType.MessageUpdated], label: string) =>
      between(names.senderId, names.recipientId, (dialog) => {
        const message = namedIn(names)
        if (text) deps.editMessage(label, { dialog, message, content: text })
        if (sent === false && message.sender === deps.getCurrentUserId()) deps.removeMessage(label, { dialog, message })
        deps.persist(dialog.userId)
      }),

    remove: (names: Payloads[WsEventType.MessageRemoved], label: string) =>
      between(names.senderId, names.recipientId, (dialog) => {
        deps.removeMessage(label, { dialog, message: namedIn(names) })
        deps.persist(dialog.userId)
      }),

    react: (
      { lower, higher, messageId, reactionTypes }: Payloads[WsEventType.MessagesReactionsUpdated],
      label: string,
    ) =>
      between(lower, higher, (dialog) => {
        const message = dialog.messages.withId(String(messageId))
        if (!message || !Array.isArray(reactionTypes)) return
        deps.setReactions(label, { dialog, tag: message.tag, reactions: ownedReactions(message, reactionTypes) })
        deps.persist(dialog.userId)
      }),
  }
}

export const subscribeToMessageEvents = (deps: MessagesDeps) => {
  const { receive, see, update, remove, react } = createMessageEventHandlers(deps)
  return [
    onEvent(WsEventType.Message, receive),
    onEvent(WsEventType.MessagesSeen, see),
    onEvent(WsEventType.MessageUpdated, update),
    onEvent(WsEventType.MessageRemoved, remove),
    onEvent(WsEventType.MessagesReactionsUpdated, react),
  ]
}
