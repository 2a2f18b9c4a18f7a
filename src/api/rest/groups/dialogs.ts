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
 * Their adapter reads each. How many there are tells whether there are older ones, so none is left out here. Nothing at all
 * may stand for an empty chat.
 */
const messages: Parser<ChatMessage[] | undefined> = (value) =>
  value === undefined || value === null ? undefined : (strictListOf(parseAnything)(value) as ChatMessage[])

export const dialogs = {
  tariffication: {
    invites: (userId: string) =>
      createGetEndpoint(() => path`/dialogs/tariffication/invites/${userId}`, responseParser({ invites: parseNumber })),
  },

  /** The two people's ids in the order of their dialog. `messageId` counts for put, patch and delete. */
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

  /** The recipient stands first in the path. */
  usermedia: (senderId: string, recipientId: string) => ({
    post$: createUploadEndpoint<UploadedFile | UploadedFile[]>(
      'POST',
      () => path`/dialogs/usermedia/${recipientId}/${senderId}`,
    ),
  }),

  /** The person winked at stands first in the path. */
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
