import { Linking } from 'react-native'
import { platformName } from '@/platform/device/platform-name'

/** Opens the user's mail application. Fails where there is none. */
export const openMailApp = async () => {
  await Linking.openURL(platformName() === 'ios' ? 'message:0' : 'mailto:')
}
