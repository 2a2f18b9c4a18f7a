import { speak } from '../screen-reader'
import { hasScreenReader, insets, links, metrics, reactNativeVersion } from '../system'
import { leave } from './app-state'
import { openSettings } from './notifications'
import { closeQuestion, type Question, showQuestion } from './question'
import { setStyle } from './status-bar'

const physical = {
  ...metrics,
  width: metrics.width * metrics.scale,
  height: metrics.height * metrics.scale,
  densityDpi: 480,
}
const buttons = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }

/** What React Native asks of Android only. */
export const androidModules = {
  PlatformConstants: {
    getConstants: () => ({
      isTesting: false,
      reactNativeVersion,
      Version: 35,
      Release: '15',
      Model: 'Test phone',
      Brand: 'Test',
      Manufacturer: 'Test',
      Serial: '',
      Fingerprint: '',
      uiMode: 'normal',
    }),
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: { window: metrics, screen: metrics, windowPhysicalPixels: physical, screenPhysicalPixels: physical },
      isEdgeToEdge: true,
    }),
  },
  NativeAnimatedModule: {},
  StatusBarManager: { getConstants: () => ({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }), setStyle },
  DeviceEventManager: { invokeDefaultBackPressHandler: leave },
  AccessibilityInfo: {
    isReduceMotionEnabled: (tell: (value: boolean) => void) => tell(false),
    isTouchExplorationEnabled: (tell: (value: boolean) => void) => tell(hasScreenReader),
    announceForAccessibility: speak,
  },
  IntentAndroid: { ...links, openSettings },
  ToastAndroid: { getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }) },
  DialogManagerAndroid: {
    getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...buttons }),
    showAlert: (
      options: Question & Partial<Record<keyof typeof buttons, string>>,
      _fail: unknown,
      answer: (action: string, button: number) => void,
    ) => {
      closeQuestion() // Android shows one at a time
      showQuestion(
        options,
        (['buttonNeutral', 'buttonNegative', 'buttonPositive'] as const).flatMap((name) => {
          const text = options[name]
          return text ? [{ text, press: () => answer('buttonClicked', buttons[name]) }] : []
        }),
      )
    },
  },
}
