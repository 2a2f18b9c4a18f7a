import { requireOptionalNativeModule } from 'expo'
import { Linking } from 'react-native'
import { platformName } from '@/platform/device/platform-name'

interface IntentLauncher {
  startActivity: (action: string, parameters: { category: string; flags: number }) => Promise<unknown>
}

const FLAG_ACTIVITY_NEW_TASK = 0x10000000

/**
 * Opens the inbox on Android. "mailto:" would begin a new e-mail instead. Returns undefined if the native module is
 * missing.
 */
const openInbox = () =>
  requireOptionalNativeModule<IntentLauncher>('ExpoIntentLauncher')?.startActivity('android.intent.action.MAIN', {
    category: 'android.intent.category.APP_EMAIL',
    flags: FLAG_ACTIVITY_NEW_TASK,
  })

/** Opens a mail application. On phones, rejects if there is none. */
export const openMailApp = async () => {
  await (platformName() === 'ios' ? Linking.openURL('message:0') : (openInbox() ?? Linking.openURL('mailto:')))
}
