export type ShareTarget = 'messenger' | 'twitter' | 'facebook'

/** The URLs that open other applications or their web sites to share a link. The link is added at the end. */
const sharePages: Record<ShareTarget, string> = {
  messenger: 'fb-messenger://share/?link=',
  twitter: 'https://twitter.com/intent/tweet?url=',
  facebook: 'https://www.facebook.com/sharer/sharer.php?u=',
}

export const getShareUrl = (application: ShareTarget, url: string) => sharePages[application] + encodeURIComponent(url)
