import { Linking } from 'react-native'
import { isApplicationLink } from '@/navigation/links/link-paths'
import { openUrlInApplication } from '@/platform/sharing/links'

/** Opens a link from a message, even without "https". Our own links can open in the application. */
export const openLink = (link: string) => {
  const address = /^https?:/i.test(link) ? link : `https://${link}`
  if (isApplicationLink(address) && openUrlInApplication(address)) return
  Linking.openURL(address).catch(() => {}) // does nothing if the phone has no browser
}
