import { config } from '@/core/configuration'
import { platformName } from '@/platform/device/platform-name'
import type { SharedLink } from '@/platform/sharing/share'
import { strings } from '@/resources/strings'

/** What a share button does; its label stands under the same name in the texts. */
export enum SocialType {
  Save = 'save',
  Facebook = 'facebook',
  Messenger = 'messenger',
  Twitter = 'twitter',
  Snapchat = 'snapchat',
}

/** How a totem was shared, as the back end files it. */
export enum SharingMethod {
  FBMessenger = 'fb_messenger',
  Facebook = 'facebook',
  Twitter = 'twitter',
  Other = 'other',
}

/** Leads friends to where they get the application. */
export const SHARE_OPTIONS: SharedLink = {
  title: 'Share via',
  message: '',
  get url() {
    return config.paramWithPath(platformName() === 'ios' ? 'links.ios-store' : 'links.android-store')
  },
  copiedNote: strings['link-copied'],
}
