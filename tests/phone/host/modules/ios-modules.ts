import { speak } from '../screen-reader'
import { hasScreenReader, insets, links, metrics, reactNativeVersion } from '../system'
import { openSettings } from './notifications'
import { type Question, showQuestion } from './question'
import { setStyle } from './status-bar'

const answer = (value: boolean) => (tell: (value: boolean) => void) => tell(value)

/** What React Native asks of iPhones only. */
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
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: metrics, screen: metrics } }) },
  NativeAnimatedTurboModule: {},
  StatusBarManager: {
    getConstants: () => ({ HEIGHT: insets.top }),
    getHeight: (tell: (answer: object) => void) => tell({ height: insets.top }),
    setStyle,
  },
  AccessibilityManager: {
    getCurrentReduceMotionState: answer(false),
    getCurrentVoiceOverState: answer(hasScreenReader),
    announceForAccessibilityWithOptions: speak,
  },
  LinkingManager: { ...links, openSettings },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  ActionSheetManager: {},
  AlertManager: {
    /** Each button is an object of one key, its number. */
    alertWithArgs: (
      { buttons, ...question }: Question & { buttons: Record<string, string>[] },
      answer: (id: number) => void,
    ) =>
      showQuestion(
        question,
        buttons
          .flatMap((button) => Object.entries(button))
          .map(([id, text]) => ({ text, press: () => answer(Number(id)) })),
      ),
  },
}
