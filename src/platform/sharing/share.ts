import { Linking, Platform, Share } from 'react-native'
import { getShareUrl, type ShareTarget } from './share-urls'

export type { ShareTarget } from './share-urls'

export type ShareOutcome = 'shared' | 'cancelled' | 'failed'

export interface SharedLink {
  /** Stands over the system's sheet. */
  title: string
  message: string
  url: string
  /** Said where there is no sheet, and the link is copied instead. */
  copiedNote: string
}

/** Android's sheet knows texts only. */
const contentOf = ({ message, url }: SharedLink) =>
  Platform.OS === 'android'
    ? { message: [message, url].filter(Boolean).join('\n') }
    : { url, ...(message !== '' && { message }) }

/** Opens the system's share sheet. */
export const shareLink = async (link: SharedLink): Promise<ShareOutcome> => {
  const { title } = link
  try {
    const { action } = await Share.share({ title, ...contentOf(link) }, { subject: title, dialogTitle: title })
    return action === Share.dismissedAction ? 'cancelled' : 'shared'
  } catch {
    return 'failed'
  }
}

/** Hands the link to another application. What becomes of it there, none of them tells. */
export const shareLinkToApplication = async (application: ShareTarget, link: SharedLink): Promise<ShareOutcome> => {
  try {
    await Linking.openURL(getShareUrl(application, link.url))
    return 'shared'
  } catch {
    return 'failed' // it isn't installed
  }
}
