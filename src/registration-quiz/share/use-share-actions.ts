import { api } from '@/api/rest'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { errorForLog } from '@/core/errors'
import { useCurrentUserId } from '@/hooks'
import { type ShareOutcome, shareLink, shareLinkToApplication } from '@/platform/sharing/share'
import { sharePicture } from '@/platform/sharing/share-picture'
import { SHARE_OPTIONS, SharingMethod } from './sharing'

/** Sends a successful share to analytics. If a user is signed in, also informs the server. */
const report = async (sharing: Promise<ShareOutcome>, userId: string, totem: string, sharingMethod: SharingMethod) => {
  if ((await sharing) !== 'shared') return
  const payload = { totem, sharingMethod }
  if (userId === '') {
    Annals.trackEventWithoutAuth(AnnalsEvents.ShareResultTotem, payload)
    return
  }
  api
    .user(userId)
    .actions.shared.post({ user: userId, type: 'personality' })
    .catch(() => {})
  Annals.trackEvent(AnnalsEvents.ShareTotem, payload)
}

const shareStory = async (imageUri: string) => {
  try {
    console.log('share with snapchat response', await sharePicture(imageUri))
  } catch (error) {
    console.log('share with snapchat error', errorForLog(error))
  }
}

/** Returns the actions of the share buttons. Snapchat gets the image of the card, all others get a link. */
export const useShareActions = (imageUri: string, totemId = '') => {
  const userId = useCurrentUserId()
  const reportAs = (method: SharingMethod, sharing: Promise<ShareOutcome>) =>
    void report(sharing, userId, totemId, method)

  return {
    shareDefault: () => reportAs(SharingMethod.Other, shareLink(SHARE_OPTIONS)),
    shareToFBMessenger: () => reportAs(SharingMethod.FBMessenger, shareLinkToApplication('messenger', SHARE_OPTIONS)),
    shareToTwitter: () => reportAs(SharingMethod.Twitter, shareLinkToApplication('twitter', SHARE_OPTIONS)),
    shareToFacebook: () => reportAs(SharingMethod.Facebook, shareLinkToApplication('facebook', SHARE_OPTIONS)),
    shareToSnapchat: () => void shareStory(imageUri),
  }
}
