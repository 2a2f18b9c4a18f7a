import { lazy, Suspense, useEffect, useRef, useState } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { importWithRetries } from '@/core/load-code'
import { UnityManager } from '@/engine/unity-manager'
import { Navigator } from '@/navigation/navigator'
import { platformName } from '@/platform/device/platform-name'
import { whenRendered } from '@/platform/timing/when-rendered'
import { colors, palette, zIndex } from '@/resources/theme'

const MINIMUM_TIME = 4000
const LEAVING_TIME = 300
const LONGEST_REST = 1000

/**
 * Resolves when the first screen is rendered, or at the latest after `LONGEST_REST`. In browsers, the animation loads
 * only then.
 */
const firstScreen = () =>
  new Promise<void>((isDue) => {
    Navigator.callWhenNavigationReady(() => whenRendered(isDue))
    setTimeout(isDue, LONGEST_REST)
  })

const LoadingAnimation = lazy(async () => {
  if (Platform.OS === 'web') await firstScreen()
  return { default: (await importWithRetries(() => import('./loading-animation'))).LoadingAnimation }
})

/** In ms. If loading takes longer, the screen shows that the server can't be reached. */
const PATIENCE = 10_000

const Unreachable = lazy(async () => ({
  default: (await importWithRetries(() => import('@/components/failure-view/content-unavailable-view')))
    .ContentUnavailableView,
}))

/** Covers the application until it is initialized, and at least for `MINIMUM_TIME`. */
export const AppLoadingScreen = ({ isInitialized }: { isInitialized: boolean }) => {
  const [hasTimePassed, setHasTimePassed] = useState(false)
  const [isHidden, setIsHidden] = useState(false)
  const { current: presence } = useRef(new Animated.Value(1))

  useEffect(() => {
    const timer = setTimeout(() => setHasTimePassed(true), MINIMUM_TIME)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => {
    if (!isInitialized || !hasTimePassed) return
    Navigator.callWhenNavigationReady(() => {
      UnityManager.setCanShowUnityScene(true)
      const duration = platformName() === 'ios' ? LEAVING_TIME : 0
      Animated.timing(presence, { toValue: 0, duration, useNativeDriver: Platform.OS !== 'web' }).start(() =>
        setIsHidden(true),
      )
    })
  }, [isInitialized, hasTimePassed, presence])

  if (isHidden) return null
  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [-25, 0] })
  return (
    <Animated.View testID="loading-screen" style={[styles.screen, { opacity: presence, transform: [{ translateY }] }]}>
      <Suspense fallback={null}>
        <LoadingAnimation />
      </Suspense>
      <DelayedRender patience={PATIENCE}>
        <Suspense fallback={null}>
          <View style={styles.words}>
            <Unreachable color={colors.onColor} />
          </View>
        </Suspense>
      </DelayedRender>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  words: { bottom: '12%', position: 'absolute' },
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: zIndex.unityContainer + 2, // covers the 3D view and all screens, but not the banner of a notice
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.electricViolet,
  },
})
