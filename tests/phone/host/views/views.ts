import { toCssColor } from '../drawing/css'
import { queueViewEvent } from '../drawing/events'
import type { ViewRenderer } from '../drawing/native-view'
import { layoutPropNames } from '../drawing/yoga-style'
import { updateGestureDetector } from '../fingers/gestures'
import { subscribeToKeyboard } from '../fingers/keyboard'
import { isIos } from '../system'
import { imageView } from './image'
import { lottieView } from './lottie'
import { maskedTextView } from './masked-text'
import { portalHostView, portalView } from './portals'
import { safeAreaView } from './safe-area'
import { scrollView } from './scroll-view'
import { sheetView } from './sheet'
import { svgElementNames, svgView } from './svg'
import { textView } from './text'
import { textFieldView } from './text-field'
import { videoView } from './video'
import { webPageView } from './web-page'

const gradient: ViewRenderer = {
  draw: (_family, { colors = [], locations, startPoint = [0.5, 0], endPoint = [0.5, 1], borderRadii = [] }) => {
    const angle = (Math.atan2(endPoint[0] - startPoint[0], startPoint[1] - endPoint[1]) * 180) / Math.PI
    const stops = colors.map((color: number, index: number) =>
      locations ? `${toCssColor(color)} ${locations[index] * 100}%` : toCssColor(color),
    )
    const corners = [0, 2, 4, 6].map((corner) => `${borderRadii[corner]}px`).join(' ')
    const round = borderRadii.length > 0 ? `border-radius:${corners};` : ''
    return `${round}background-image:linear-gradient(${angle}deg,${stops})`
  },
}

const glass: ViewRenderer = {
  draw: (_family, { intensity = 50, tint = 'default' }) => {
    const color = tint.includes('ark') ? '25,25,25' : '249,249,249'
    const blur = isIos ? `backdrop-filter:blur(${intensity / 5}px);` : '' // Android has no blur, only a colour
    return `${blur}background-color:rgba(${color},${intensity * 0.0078})`
  },
}

const spinner: ViewRenderer = {
  draw: (_family, { color, animating = true }) =>
    animating ? `border:3px solid ${toCssColor(color)};border-left-color:transparent;border-radius:50%` : '',
}

const gestureDetector: ViewRenderer = {
  draw: (family, props, before) => {
    updateGestureDetector(family, props, before)
    return props.display === 'contents' ? 'display:contents' : ''
  },
}

const screen: ViewRenderer = { draw: (_family, { activityState }) => (activityState === 0 ? 'visibility:hidden' : '') }

/**
 * Apple's own sign-in button. The application covers it with its own design, but the button still receives the presses.
 */
const appleButton: ViewRenderer = {
  attach: (family) => family.element.addEventListener('click', () => queueViewEvent(family, 'topButtonPress', {})),
}

const threeDView: ViewRenderer = {
  attach: async ({ element }) => (await import('./three-d-view')).show3dScene(element),
}

const box: ViewRenderer = {}

/** How each native view is rendered, by its name. */
export const viewRenderers: Record<string, ViewRenderer> = {
  Root: box,
  RCTView: box,
  RCTRawText: box,
  RCTScrollContentView: box,
  AndroidHorizontalScrollContentView: box,
  AndroidSwipeRefreshLayout: box,
  PullToRefreshView: box,
  RNCSafeAreaProvider: box,
  RNGestureHandlerRootView: box,
  RNSScreenContainer: box,
  BottomSheetContentWrapperView: box,
  BottomSheetPortalHostView: box,
  BottomSheetSurfaceView: box,
  RCTVirtualText: box,
  ViewManagerAdapter_ExpoAppleAuthentication: appleButton,
  RNSScreenNavigationContainer: box,
  RCTText: textView,
  RCTSelectableText: textView,
  RCTImageView: imageView,
  RCTScrollView: scrollView,
  AndroidHorizontalScrollView: scrollView,
  AndroidTextInput: textFieldView,
  RCTSinglelineTextInputView: textFieldView,
  RCTMultilineTextInputView: textFieldView,
  AndroidProgressBar: spinner,
  ActivityIndicatorView: spinner,
  ViewManagerAdapter_ExpoImage: imageView,
  ViewManagerAdapter_ExpoLinearGradient: gradient,
  ViewManagerAdapter_ExpoBlur: glass,
  ViewManagerAdapter_ExpoBlur_ExpoBlurView: glass,
  ViewManagerAdapter_ExpoVideo: videoView,
  ViewManagerAdapter_ExpoVideo_VideoView: videoView,
  ViewManagerAdapter_ExpoVideo_SurfaceVideoView: videoView,
  ViewManagerAdapter_ExpoVideo_TextureVideoView: videoView,
  BottomSheetView: sheetView,
  KeyboardControllerView: { attach: subscribeToKeyboard },
  LottieAnimationView: lottieView,
  PortalHostView: portalHostView,
  PortalView: portalView,
  RNCMaskedView: maskedTextView,
  RNCSafeAreaView: safeAreaView,
  RNCWebView: webPageView,
  RNGestureHandlerDetector: gestureDetector,
  RNSScreen: screen,
  UnityView: threeDView,
  RNSVGSvgView: svgView,
  RNSVGSvgViewAndroid: svgView,
  ...Object.fromEntries(Object.keys(svgElementNames).map((name) => [name, box])),
}

const looks = [
  'backgroundColor',
  'opacity',
  'zIndex',
  'borderRadius',
  'pointerEvents',
  'transform',
  'testID',
  'accessibilityLabel',
  'onLayout',
]

const plainProps = Object.fromEntries(
  [...layoutPropNames, ...looks].map((prop) => [prop, /Color$/.test(prop) ? 'Color' : 'Mixed']),
)

/** The props of views in the old format. React Native gets these props from the phone, not from JavaScript. */
export const legacyViewConfigs = { RNCMaskedView: { NativeProps: plainProps }, UnityView: { NativeProps: plainProps } }
