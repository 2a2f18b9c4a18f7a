import { config } from '@/core/configuration'
import { platformName } from '@/platform/device/platform-name'
import type { SharedLink } from '@/platform/sharing/share'
import { strings } from '@/resources/strings'

/** The share buttons. Each value is also the key of the button's label in `strings`. */
export enum SocialType {
  Save = 'save',
  Facebook = 'facebook',
  Messenger = 'messenger',
  Twitter = 'twitter',
  Snapchat = 'snapchat',
}

/** How a totem was shared. The values are sent to analytics, so don't change them. */
export enum SharingMethod {
  FBMessenger = 'fb_messenger',
  Facebook = 'facebook',
  Twitter = 'twitter',
  Other = 'other',
}

/** The link to share. It opens the application's page in the store. */
export const SHARE_OPTIONS: SharedLink = {
  title: 'Share via',
  message: '',
  get url() {
    return config.paramWithPath(platformName() === 'ios' ? 'links.ios-store' : 'links.android-store')
  },
  copiedNote: strings['link-copied'],
}
