export type ShareTarget = 'messenger' | 'twitter' | 'facebook'

/** Where other applications take a link to share. On phones their own address opens, else their web page. */
const sharePages: Record<ShareTarget, string> = {
  messenger: 'fb-messenger://share/?link=',
  twitter: 'https://twitter.com/intent/tweet?url=',
  facebook: 'https://www.facebook.com/sharer/sharer.php?u=',
}

export const getShareUrl = (application: ShareTarget, url: string) => sharePages[application] + encodeURIComponent(url)
