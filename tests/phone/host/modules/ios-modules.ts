import { announceText } from '../screen-reader'
import { hasScreenReader, linkingModule, reactNativeVersion, screenMetrics, systemBarInsets } from '../system'
import { openPhoneSettings } from './notifications'
import { setStatusBarStyle } from './status-bar'
import { type SystemDialog, showSystemDialog } from './system-dialog'

const answer = (value: boolean) => (tell: (value: boolean) => void) => tell(value)

/** The native modules of iPhones that Android doesn't have, or has in another version. */
export const iosModules = {
  PlatformConstants: {
    getConstants: () => ({
      isTesting: false,
      reactNativeVersion,
      forceTouchAvailable: false,
      osVersion: '18.5',
      systemName: 'iOS',
      interfaceIdiom: 'phone',
    }),
  },
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: screenMetrics, screen: screenMetrics } }) },
  NativeAnimatedTurboModule: {},
  StatusBarManager: {
    getConstants: () => ({ HEIGHT: systemBarInsets.top }),
    getHeight: (tell: (answer: object) => void) => tell({ height: systemBarInsets.top }),
    setStyle: setStatusBarStyle,
  },
  AccessibilityManager: {
    getCurrentReduceMotionState: answer(false),
    getCurrentVoiceOverState: answer(hasScreenReader),
    announceForAccessibilityWithOptions: announceText,
  },
  LinkingManager: { ...linkingModule, openSettings: openPhoneSettings },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  ActionSheetManager: {},
  AlertManager: {
    /** Each button is an object such as `{ 0: 'OK' }`, with the number and the text of the button. */
    alertWithArgs: (
      { buttons, ...question }: SystemDialog & { buttons: Record<string, string>[] },
      answer: (id: number) => void,
    ) =>
      showSystemDialog(
        question,
        buttons
          .flatMap((button) => Object.entries(button))
          .map(([id, text]) => ({ text, press: () => answer(Number(id)) })),
      ),
  },
}
