import { api } from '@/api/rest'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { errorForLog } from '@/core/errors'
import { useCurrentUserId } from '@/hooks'
import { type ShareOutcome, shareLink, shareLinkToApplication } from '@/platform/sharing/share'
import { sharePicture } from '@/platform/sharing/share-picture'
import { SHARE_OPTIONS, SharingMethod } from './sharing'

/** Only what was shared counts. A visitor has no account yet that could be told. */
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

/** The ways to share a totem, and the picture of its card where one can be taken along. */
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
