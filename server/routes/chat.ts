import { stickersConfig } from '../catalogues/stickers'
import { HttpError } from '../requests/http-error'
import {
  parseBooleanField,
  parseOptionalField,
  parseRecordField,
  parseTextField,
  parseTextListField,
} from '../requests/parse-fields'
import { getUserInPath, type Routes, requireSession, type SignedInRouteCall } from '../transport/routes'
import {
  editMessage,
  markMessagesAsRead,
  postMessage,
  removeMessageForBoth,
  removeMessageForMe,
  setReactions,
} from '../world/chat'
import { getOneToOneChat, getVisibleMessages, MESSAGE_DELIVERED, sortUserIds } from '../world/one-to-one-chats'
import { simulateReply } from '../world/simulated-people'
import type { User } from '../world/user'
import type { Message } from '../world/world-types'

/** Returns the other person of a chat. The URL contains both user ids, the lower one first: "12:42". */
const peerIn = ({ world, me, params }: SignedInRouteCall): User => {
  const [lower = '', higher = ''] = (params.pair ?? '').split(':')
  const peer = world.users.get(lower === me.id ? higher : lower)
  if (!peer) throw new HttpError(404, 'No such user', 'This person is no longer here')
  const ordered = sortUserIds(me.id, peer.id)
  if (ordered.lower !== lower || ordered.higher !== higher) throw new HttpError(400, 'Not a chat of yours')
  return peer
}

const messageIn = ({ world, me, params }: SignedInRouteCall, peer: User): Message => {
  const message = getVisibleMessages(getOneToOneChat(world, me.id, peer.id), me.id).find(
    ({ id }) => id === params.messageId,
  )
  if (!message) throw new HttpError(404, 'No such message')
  return message
}

export const chatRoutes: Routes = {
  'GET /dialogs/messages/:pair': requireSession((call) => {
    const { world, me, query } = call
    const messages = getVisibleMessages(getOneToOneChat(world, me.id, peerIn(call).id), me.id).toReversed()
    const from = Number(query.get('omit') ?? 0)
    return messages.slice(from, from + Number(query.get('select') ?? 30))
  }),
  'POST /dialogs/messages/:pair': requireSession((call) => {
    const { world, me, body } = call
    const peer = peerIn(call)
    const { status } = postMessage(world, me, peer, {
      tag: parseTextField(body, 'tag'),
      text: parseTextField(body, 'text'),
      reference: parseOptionalField(parseTextField, body, 'reference'),
      meta: parseOptionalField(parseRecordField, body, 'meta'),
    })
    if (status === MESSAGE_DELIVERED) simulateReply(world, me, peer)
  }),
  'PUT /dialogs/messages/:pair/:messageId': requireSession((call) => {
    const peer = peerIn(call)
    messageIn(call, peer)
    markMessagesAsRead(call.world, call.me, peer)
  }),
  'PATCH /dialogs/messages/:pair/:messageId': requireSession((call) => {
    const { world, me, body } = call
    const peer = peerIn(call)
    const message = messageIn(call, peer)
    // If the body contains "sent: false", the message is removed only for this user.
    if (parseOptionalField(parseBooleanField, body, 'sent') === false) {
      removeMessageForMe(world, me, peer, message)
      return
    }
    if (message.sender !== me.id) throw new HttpError(404, 'Not a message of yours')
    editMessage(
      world,
      me,
      peer,
      message,
      parseTextField(body, 'text'),
      parseOptionalField(parseRecordField, body, 'meta') ?? {},
    )
  }),
  'DELETE /dialogs/messages/:pair/:messageId': requireSession((call) => {
    const peer = peerIn(call)
    const message = messageIn(call, peer)
    if (message.sender !== call.me.id) throw new HttpError(404, 'Not a message of yours')
    removeMessageForBoth(call.world, call.me, peer, message)
  }),
  'PUT /dialogs/messages/sender/:sender/recipient/:recipient/:messageId/reactions': requireSession((call) => {
    const { sender, recipient } = call.params
    if (call.me.id !== recipient) throw new HttpError(404, 'Not a message to you')
    const message = messageIn(call, getUserInPath(call, 'sender'))
    if (message.sender !== sender) throw new HttpError(404, 'Sender and recipient are the wrong way round')
    setReactions(call.world, call.me, message, parseTextListField(call.body, 'reactionTypes'))
  }),
  'GET /dialogs/tariffication/invites/:me': requireSession(({ me }) => ({ invites: me.invites })),
  'GET /dialogs/config/stickers': requireSession(() => stickersConfig),
}
