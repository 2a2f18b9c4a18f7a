import { stickersConfig } from '../catalogues/stickers'
import { fieldsIn, flagIn, sent, textIn, textsIn } from '../requests/input'
import { Refusal } from '../requests/refusal'
import { type OwnCall, type Routes, signedIn, userIn } from '../transport/routes'
import { editMessage, postMessage, react, readMessages, removeForBoth, removeForMe } from '../world/chat'
import type { Message } from '../world/contents'
import { DELIVERED, dialogOf, pairOf, visibleMessages } from '../world/dialogs'
import { answerLater } from '../world/lively'
import type { User } from '../world/user'

/** The other user of "{lower}:{higher}". */
const peerIn = ({ world, me, params }: OwnCall): User => {
  const [lower = '', higher = ''] = (params.pair ?? '').split(':')
  const peer = world.users.get(lower === me.id ? higher : lower)
  if (!peer) throw new Refusal(404, 'No such user', 'This person is no longer here')
  const ordered = pairOf(me.id, peer.id)
  if (ordered.lower !== lower || ordered.higher !== higher) throw new Refusal(400, 'Not a chat of yours')
  return peer
}

const messageIn = ({ world, me, params }: OwnCall, peer: User): Message => {
  const message = visibleMessages(dialogOf(world, me.id, peer.id), me.id).find(({ id }) => id === params.messageId)
  if (!message) throw new Refusal(404, 'No such message')
  return message
}

export const chatRoutes: Routes = {
  'GET /dialogs/messages/:pair': signedIn((call) => {
    const { world, me, query } = call
    const messages = visibleMessages(dialogOf(world, me.id, peerIn(call).id), me.id).toReversed()
    const from = Number(query.get('omit') ?? 0)
    return messages.slice(from, from + Number(query.get('select') ?? 30))
  }),
  'POST /dialogs/messages/:pair': signedIn((call) => {
    const { world, me, body } = call
    const peer = peerIn(call)
    const { status } = postMessage(world, me, peer, {
      tag: textIn(body, 'tag'),
      text: textIn(body, 'text'),
      reference: sent(textIn, body, 'reference'),
      meta: sent(fieldsIn, body, 'meta'),
    })
    if (status === DELIVERED) answerLater(world, me, peer)
  }),
  'PUT /dialogs/messages/:pair/:messageId': signedIn((call) => {
    const peer = peerIn(call)
    messageIn(call, peer)
    readMessages(call.world, call.me, peer)
  }),
  'PATCH /dialogs/messages/:pair/:messageId': signedIn((call) => {
    const { world, me, body } = call
    const peer = peerIn(call)
    const message = messageIn(call, peer)
    if (sent(flagIn, body, 'sent') === false) {
      removeForMe(world, me, peer, message)
      return
    }
    if (message.sender !== me.id) throw new Refusal(404, 'Not a message of yours')
    editMessage(world, me, peer, message, textIn(body, 'text'), sent(fieldsIn, body, 'meta') ?? {})
  }),
  'DELETE /dialogs/messages/:pair/:messageId': signedIn((call) => {
    const peer = peerIn(call)
    const message = messageIn(call, peer)
    if (message.sender !== call.me.id) throw new Refusal(404, 'Not a message of yours')
    removeForBoth(call.world, call.me, peer, message)
  }),
  'PUT /dialogs/messages/sender/:sender/recipient/:recipient/:messageId/reactions': signedIn((call) => {
    const { sender, recipient } = call.params
    if (call.me.id !== recipient) throw new Refusal(404, 'Not a message to you')
    const message = messageIn(call, userIn(call, 'sender'))
    if (message.sender !== sender) throw new Refusal(404, 'Sender and recipient are the wrong way round')
    react(call.world, call.me, message, textsIn(call.body, 'reactionTypes'))
  }),
  'GET /dialogs/tariffication/invites/:me': signedIn(({ me }) => ({ invites: me.invites })),
  'GET /dialogs/config/stickers': signedIn(() => stickersConfig),
}
