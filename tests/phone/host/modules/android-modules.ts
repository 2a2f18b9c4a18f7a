import { announceText } from '../screen-reader'
import { hasScreenReader, linkingModule, reactNativeVersion, screenMetrics, systemBarInsets } from '../system'
import { openHomeScreen } from './app-state'
import { openPhoneSettings } from './notifications'
import { setStatusBarStyle } from './status-bar'
import { closeSystemDialog, type SystemDialog, showSystemDialog } from './system-dialog'

const physical = {
  ...screenMetrics,
  width: screenMetrics.width * screenMetrics.scale,
  height: screenMetrics.height * screenMetrics.scale,
  densityDpi: 480,
}
const buttons = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }

/** Android's native modules that iPhones don't have, or have in another version. */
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
      Dimensions: {
        window: screenMetrics,
        screen: screenMetrics,
        windowPhysicalPixels: physical,
        screenPhysicalPixels: physical,
      },
      isEdgeToEdge: true,
    }),
  },
  NativeAnimatedModule: {},
  StatusBarManager: {
    getConstants: () => ({ HEIGHT: systemBarInsets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
    setStyle: setStatusBarStyle,
  },
  DeviceEventManager: { invokeDefaultBackPressHandler: openHomeScreen },
  AccessibilityInfo: {
    isReduceMotionEnabled: (tell: (value: boolean) => void) => tell(false),
    isTouchExplorationEnabled: (tell: (value: boolean) => void) => tell(hasScreenReader),
    announceForAccessibility: announceText,
  },
  IntentAndroid: { ...linkingModule, openSettings: openPhoneSettings },
  ToastAndroid: { getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }) },
  DialogManagerAndroid: {
    getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...buttons }),
    showAlert: (
      options: SystemDialog & Partial<Record<keyof typeof buttons, string>>,
      _fail: unknown,
      answer: (action: string, button: number) => void,
    ) => {
      closeSystemDialog() // Android shows one dialog at a time
      showSystemDialog(
        options,
        (['buttonNeutral', 'buttonNegative', 'buttonPositive'] as const).flatMap((name) => {
          const text = options[name]
          return text ? [{ text, press: () => answer('buttonClicked', buttons[name]) }] : []
        }),
      )
    },
  },
}
