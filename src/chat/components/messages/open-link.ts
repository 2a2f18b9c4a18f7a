import { Linking } from 'react-native'

/** Leaves the application for a page that a message names, with or without "https". */
export const openLink = (link: string) => {
  const address = /^https?:/i.test(link) ? link : `https://${link}`
  Linking.openURL(address).catch(() => {}) // no browser on this phone
}
