import type { PageDescription } from '@/api/pages/page-description'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'
import { findMessage, findMessageKey } from '../group-history'

interface Payload extends ActionOptions {
  groupId: string
  messageId: string
  previewData: PageDescription
}

/** Stores the description of a linked page together with the message that contains the link. */
export const { action: setMessageLinkPreviewDataAction } = createUseCase(
  'group-chats.set-message-link-preview-data',
  sideBySide(({ groupId, messageId, previewData }: Payload, { deps, label }: Work<GroupChatsDeps>) => {
    const history = deps.getState().groupMessages.get(groupId)
    const message = history && findMessage(history, messageId)
    if (!message) return
    const _linkPreview = { linkText: message.text, linkPreviewData: previewData }
    deps.updateMessage(label, { history, key: findMessageKey(history, messageId), fields: { _linkPreview } })
    deps.persist(groupId)
  }),
)
