import { useEffect } from 'react'
import { fetchPageDescription, getWebPageUrl } from '@/api/pages/fetch-page-description'
import { getTextMessageLink } from '@/chat/components/messages/split-at-links'
import { context } from '@/context'
import type { GroupChatMessage } from '@/models/group-chats/group-message'
import { whenIdle } from '@/platform/timing/when-idle'
import { getLoadedGroupMessage } from './get-loaded-group-message'

/** The URLs of pages without a preview, or that failed to load. They aren't fetched again until the next launch. */
const silent = new Set<string>()

/** Fetches a preview of the page that a message links to. */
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
      if (getLoadedGroupMessage(groupId, key)?.text !== text) return // ignores the preview if the text has changed
      context.groupChats.actions.setMessageLinkPreviewData({ groupId, messageId: key, previewData })
    }
    return whenIdle(read)
  }, [groupId, key, text, address])
}
