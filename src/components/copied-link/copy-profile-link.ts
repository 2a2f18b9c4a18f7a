import { Annals, AnnalsEvents } from '@/core/analytics'
import { getUserProfileLink } from '@/navigation/links/profile-link'
import { showAlert } from '@/platform/dialogs/alert'
import { copyText } from '@/platform/sharing/clipboard'
import { strings } from '@/resources/strings'

/** Copies the link to a profile. If this fails, shows an alert, and resolves with false. */
export const copyProfileLink = async (userId: string) => {
  const link = getUserProfileLink(userId)
  try {
    await copyText(link)
  } catch {
    showAlert(strings.error, strings['copy-profile-url-error'])
    return false
  }
  Annals.trackEvent(AnnalsEvents.ProfileLinkCopy, { link })
  return true
}
