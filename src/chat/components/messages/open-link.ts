import { Linking } from 'react-native'
import { isApplicationLink } from '@/navigation/links/link-paths'
import { openUrlInApplication } from '@/platform/sharing/links'

/** Opens a page that a message names, with or without "https". Most of them lead out of the application. */
export const openLink = (link: string) => {
  const address = /^https?:/i.test(link) ? link : `https://${link}`
  if (isApplicationLink(address) && openUrlInApplication(address)) return
  Linking.openURL(address).catch(() => {}) // no browser on this phone
}
