import { Linking, Platform, Share } from 'react-native'
import { getShareUrl, type ShareTarget } from './share-urls'

export type { ShareTarget } from './share-urls'

export type ShareOutcome = 'shared' | 'cancelled' | 'failed'

export interface SharedLink {
  /** The title of Android's share sheet, and the subject if the link is sent by e-mail. */
  title: string
  message: string
  url: string
  /** The message that browsers show if `shareLink` or `shareLinkToApplication` copies the link. */
  copiedNote: string
}

/** Android's share sheet takes only text, so the URL is added to the message. */
const contentOf = ({ message, url }: SharedLink) =>
  Platform.OS === 'android'
    ? { message: [message, url].filter(Boolean).join('\n') }
    : { url, ...(message !== '' && { message }) }

/** Opens the system's share sheet with a link. Browsers without a share sheet copy the link instead. */
export const shareLink = async (link: SharedLink): Promise<ShareOutcome> => {
  const { title } = link
  try {
    const { action } = await Share.share({ title, ...contentOf(link) }, { subject: title, dialogTitle: title })
    return action === Share.dismissedAction ? 'cancelled' : 'shared'
  } catch {
    return 'failed'
  }
}

/** Opens another application or its web site to share the link there. Resolves with "shared" if this succeeds. */
export const shareLinkToApplication = async (application: ShareTarget, link: SharedLink): Promise<ShareOutcome> => {
  try {
    await Linking.openURL(getShareUrl(application, link.url))
    return 'shared'
  } catch {
    return 'failed' // happens, for example, if the other application isn't installed
  }
}
