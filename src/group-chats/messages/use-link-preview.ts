import { useEffect } from 'react'
import { fetchPageDescription, getWebPageUrl } from '@/api/pages/fetch-page-description'
import { getTextMessageLink } from '@/chat/components/messages/split-at-links'
import { context } from '@/context'
import type { GroupChatMessage } from '@/models/group-chats/group-message'
import { whenIdle } from '@/platform/timing/when-idle'
import { getLoadedGroupMessage } from './get-loaded-group-message'

/** Pages that gave nothing. They aren't asked again until the next start. */
const silent = new Set<string>()

/** Finds out what the page says of itself that a message links to: once for each text. */
export const useLinkPreview = (groupId: string, key: string, message: GroupChatMessage | undefined) => {
  const { text = '', references = [], meta, _linkPreview } = message ?? {}
  const isPlain = references.length === 0 && !meta?.sticker && !meta?.icebreaker
  const link = isPlain && _linkPreview?.linkText !== text ? getTextMessageLink(text) : null
  const address = link ? getWebPageUrl(link) : undefined

  useEffect(() => {
    if (!address || silent.has(address)) return
    const read = async () => {
      const previewData = await fetchPageDescription(address)
      if (!previewData) return void silent.add(address)
      if (getLoadedGroupMessage(groupId, key)?.text !== text) return // edited meanwhile
      context.groupChats.actions.setMessageLinkPreviewData({ groupId, messageId: key, previewData })
    }
    return whenIdle(read)
  }, [groupId, key, text, address])
}
