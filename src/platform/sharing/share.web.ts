import { createHtmlElement } from '../dialogs/browser/create-html-element'
import { copyText } from './clipboard'
import type * as native from './share'
import { getShareUrl } from './share-urls'

export type { SharedLink, ShareOutcome, ShareTarget } from './share'

const noteStyle = `position: fixed; left: 50%; top: 40px; translate: -50%; padding: 12px 22px; border-radius: 22px;
  font: 600 15px Inter, system-ui, sans-serif; color: #fff; background: rgb(20 10 60 / 0.9); pointer-events: none`

const copyLink = async ({ url, copiedNote }: native.SharedLink) => {
  await copyText(url)
  const note = createHtmlElement('div', { textContent: copiedNote })
  note.setAttribute('role', 'status')
  note.style.cssText = noteStyle
  document.body.append(note)
  const fade = [{ opacity: 0 }, { opacity: 1, offset: 0.1 }, { opacity: 1, offset: 0.85 }, { opacity: 0 }]
  note.animate(fade, 2500).onfinish = () => note.remove()
}

const isCancel = (error: unknown) => error instanceof DOMException && error.name === 'AbortError'

export const shareLink: typeof native.shareLink = async (link) => {
  try {
    if ('share' in navigator) await navigator.share({ title: link.title, text: link.message, url: link.url })
    else await copyLink(link)
    return 'shared'
  } catch (error) {
    return isCancel(error) ? 'cancelled' : 'failed'
  }
}

export const shareLinkToApplication: typeof native.shareLinkToApplication = async (application, link) => {
  if (application === 'messenger') {
    // Messenger has no web page to share a link, so this copies the link. The result is "failed", because the user may
    // never paste the link.
    await copyLink(link).catch(() => {})
    return 'failed'
  }
  const page = window.open(getShareUrl(application, link.url))
  if (!page) return 'failed'
  page.opener = null
  return 'shared'
}
