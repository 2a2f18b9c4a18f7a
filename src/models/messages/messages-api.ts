import { map } from 'rxjs'
import { api, type RestResponse } from '@/api/rest'
import type { MessageChange, NewChatMessage, UploadedFile } from '@/api/rest/records'
import type { UploadRequest } from '@/api/rest/send-request'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import type { MessageReactionType } from '@/core/enums'

/** The number of messages on a page. If a page has fewer messages, the chat has no older ones. */
export const MESSAGES_PAGE_SIZE = 30

const isNumeric = (id: string) => /^\d+$/.test(id)
const isLower = (one: string, other: string) =>
  isNumeric(one) && isNumeric(other) ? BigInt(one) < BigInt(other) : one < other

/** Sorts two user ids, so that a chat has the same URL for both people. */
export const lohi = (one: string, other: string) =>
  isLower(one, other) ? { lower: one, higher: other } : { lower: other, higher: one }

/** Returns the text that identifies a chat in an abuse report. */
export const dialogResource = (me: string, peer: string) => {
  const { lower, higher } = lohi(me, peer)
  return `dialogs/${lower}:${higher}`
}

const dialog = (me: string, peer: string, messageId?: string) => {
  const { lower, higher } = lohi(me, peer)
  return api.dialogs.messages(lower, higher, messageId)
}

/** Returns the name that the server has given to an uploaded file. */
const basenameIn = ({ response }: RestResponse<UploadedFile | UploadedFile[] | undefined>) => {
  const [file]: (UploadedFile | string | undefined)[] = [response].flat()
  const basename = typeof file === 'string' ? file : file?.basename
  if (!basename) throw new Error('The upload has no name')
  return basename
}

export const messagesApi = {
  apiGetMessages: (me: string, peer: string, omit: number) =>
    dialog(me, peer).get$({ omit, select: MESSAGES_PAGE_SIZE, withReactions: true }).pipe(withNetworkTimeout()),
  apiPostMessage: (me: string, peer: string, body: NewChatMessage) => dialog(me, peer).post$(body),
  apiPutMessage: (me: string, peer: string, messageId: string, body: { read: true }) =>
    dialog(me, peer, messageId).put$(body),
  apiPatchMessage: (me: string, peer: string, messageId: string, body: MessageChange) =>
    dialog(me, peer, messageId).patch$(body),
  apiDeleteMessage: (me: string, peer: string, messageId: string) => dialog(me, peer, messageId).delete$(),
  apiPutMessageReaction: (sender: string, recipient: string, messageId: string, reactionTypes: MessageReactionType[]) =>
    api.dialogs.reactions(sender, recipient, messageId).put$({ reactionTypes }),
  apiPostMedia: (me: string, peer: string, upload: UploadRequest) =>
    api.dialogs.usermedia(me, peer).post$(upload).pipe(map(basenameIn)),

  apiGetTotem: (peer: string) => api.user(peer).totems.get$(),
  apiPostKnownTotem: (me: string, totemId: string) => api.user(me).totems.known.post$({ totemId }),
}

export type MessagesApi = typeof messagesApi
