import type { MessageReactionType, WinkType } from '@/core/enums'
import {
  dictionaryOf,
  listOf,
  type Parser,
  parseAnything,
  parseNumber,
  parseString,
  responseParser,
  strictListOf,
} from '@/core/utilities/parsing'
import { apiContext } from '../api-context'
import {
  createDeleteEndpoint,
  createGetEndpoint,
  createPatchEndpoint,
  createPostEndpoint,
  createPutEndpoint,
  createUploadEndpoint,
} from '../endpoints'
import { path } from '../path'
import type { ChatMessage, MessageChange, NewChatMessage, UploadedFile } from '../records'

type MessagesQuery = { omit: number; select: number; withReactions: boolean }

/**
 * Only checks that the response is a list. Invalid messages stay in the list, because its length shows whether there
 * are older messages.
 */
const messages: Parser<ChatMessage[] | undefined> = (value) =>
  value === undefined || value === null ? undefined : (strictListOf(parseAnything)(value) as ChatMessage[])

export const dialogs = {
  tariffication: {
    invites: (userId: string) =>
      createGetEndpoint(() => path`/dialogs/tariffication/invites/${userId}`, responseParser({ invites: parseNumber })),
  },

  /**
   * Requests for the messages of a one-to-one chat. `lower` and `higher` are the ids of the two people. The lower id
   * comes first.
   */
  messages: (lower: string, higher: string, messageId = '') => {
    const dialog = () => path`/dialogs/messages/${lower}:${higher}`
    const message = () => path`/dialogs/messages/${lower}:${higher}/${messageId}`
    return {
      ...createGetEndpoint(
        (query?: MessagesQuery) => ({
          to: dialog(),
          query,
          headers: { ...apiContext.authHeaders, accept: 'application/json+videos' },
        }),
        messages,
      ),
      ...createPostEndpoint((body: NewChatMessage) => ({ to: dialog(), body })),
      ...createPutEndpoint((body: { read: true }) => ({ to: message(), body })),
      ...createPatchEndpoint((body: MessageChange) => ({ to: message(), body })),
      ...createDeleteEndpoint(message),
    }
  },

  /** Uploads a photo or video to a one-to-one chat. In the path, the recipient's id comes before the sender's. */
  usermedia: (senderId: string, recipientId: string) => ({
    post$: createUploadEndpoint<UploadedFile | UploadedFile[]>(
      'POST',
      () => path`/dialogs/usermedia/${recipientId}/${senderId}`,
    ),
  }),

  /** Sends a wink. In the path, the id of the person who gets the wink comes first. */
  winks: (senderId: string, attendeeId: string, winkType: WinkType) =>
    createPostEndpoint((body: { user: string }) => ({
      to: path`/dialogs/winks/${attendeeId}/${senderId}/${winkType}`,
      headers: apiContext.authHeaders,
      body,
    })),

  reactions: (senderId: string, recipientId: string, messageId: string) =>
    createPutEndpoint((body: { reactionTypes: MessageReactionType[] }) => ({
      to: path`/dialogs/messages/sender/${senderId}/recipient/${recipientId}/${messageId}/reactions`,
      headers: apiContext.authHeaders,
      body,
    })),

  config: {
    stickers: createGetEndpoint(() => '/dialogs/config/stickers', dictionaryOf(listOf(parseString))),
  },
}
