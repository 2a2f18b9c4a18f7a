import { cssColor } from '../drawing/css'
import { queueEvent } from '../drawing/events'
import type { View } from '../drawing/family'
import { layoutNames } from '../drawing/yoga-style'
import { watchDetector } from '../fingers/gestures'
import { followKeyboard } from '../fingers/keyboard'
import { isIos } from '../system'
import { field } from './field'
import { image } from './image'
import { lottieAnimation } from './lottie'
import { maskedText } from './masked-text'
import { portal, portalHost } from './portals'
import { safeArea } from './safe-area'
import { scrollView } from './scroll-view'
import { sheet } from './sheet'
import { paragraph } from './text'
import { vector, vectorParts } from './vector'
import { video } from './video'
import { webPage } from './web-page'

const gradient: View = {
  draw: (_family, { colors = [], locations, startPoint = [0.5, 0], endPoint = [0.5, 1], borderRadii = [] }) => {
    const angle = (Math.atan2(endPoint[0] - startPoint[0], startPoint[1] - endPoint[1]) * 180) / Math.PI
    const stops = colors.map((color: number, index: number) =>
      locations ? `${cssColor(color)} ${locations[index] * 100}%` : cssColor(color),
    )
    const corners = [0, 2, 4, 6].map((corner) => `${borderRadii[corner]}px`).join(' ')
    const round = borderRadii.length > 0 ? `border-radius:${corners};` : ''
    return `${round}background-image:linear-gradient(${angle}deg,${stops})`
  },
}

const glass: View = {
  draw: (_family, { intensity = 50, tint = 'default' }) => {
    const color = tint.includes('ark') ? '25,25,25' : '249,249,249'
    const blur = isIos ? `backdrop-filter:blur(${intensity / 5}px);` : '' // Android only tints
    return `${blur}background-color:rgba(${color},${intensity * 0.0078})`
  },
}

const spinner: View = {
  draw: (_family, { color, animating = true }) =>
    animating ? `border:3px solid ${cssColor(color)};border-left-color:transparent;border-radius:50%` : '',
}

const gestureDetector: View = {
  draw: (family, props, before) => {
    watchDetector(family, props, before)
    return props.display === 'contents' ? 'display:contents' : ''
  },
}

const screen: View = { draw: (_family, { activityState }) => (activityState === 0 ? 'visibility:hidden' : '') }

/** Apple's own; what it looks like lies over it. */
const appleButton: View = {
  attach: (family) => family.element.addEventListener('click', () => queueEvent(family, 'topButtonPress', {})),
}

const threeDView: View = {
  attach: async ({ element }) => (await import('./three-d-view')).showScene(element),
}

const box: View = {}

/** By their native names. */
export const views: Record<string, View> = {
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
  RCTText: paragraph,
  RCTSelectableText: paragraph,
  RCTImageView: image,
  RCTScrollView: scrollView,
  AndroidHorizontalScrollView: scrollView,
  AndroidTextInput: field,
  RCTSinglelineTextInputView: field,
  RCTMultilineTextInputView: field,
  AndroidProgressBar: spinner,
  ActivityIndicatorView: spinner,
  ViewManagerAdapter_ExpoImage: image,
  ViewManagerAdapter_ExpoLinearGradient: gradient,
  ViewManagerAdapter_ExpoBlur: glass,
  ViewManagerAdapter_ExpoBlur_ExpoBlurView: glass,
  ViewManagerAdapter_ExpoVideo: video,
  ViewManagerAdapter_ExpoVideo_VideoView: video,
  ViewManagerAdapter_ExpoVideo_SurfaceVideoView: video,
  ViewManagerAdapter_ExpoVideo_TextureVideoView: video,
  BottomSheetView: sheet,
  KeyboardControllerView: { attach: followKeyboard },
  LottieAnimationView: lottieAnimation,
  PortalHostView: portalHost,
  PortalView: portal,
  RNCMaskedView: maskedText,
  RNCSafeAreaView: safeArea,
  RNCWebView: webPage,
  RNGestureHandlerDetector: gestureDetector,
  RNSScreen: screen,
  UnityView: threeDView,
  RNSVGSvgView: vector,
  RNSVGSvgViewAndroid: vector,
  ...Object.fromEntries(Object.keys(vectorParts).map((name) => [name, box])),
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
  [...layoutNames, ...looks].map((prop) => [prop, /Color$/.test(prop) ? 'Color' : 'Mixed']),
)

/** Views of the older kind don't bring their own description; the phone has it. */
export const oldViews = { RNCMaskedView: { NativeProps: plainProps }, UnityView: { NativeProps: plainProps } }
