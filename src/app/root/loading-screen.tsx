import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import Reanimated, { FadeOutUp } from 'react-native-reanimated'
import { Animation } from '@/components/animation/animation'
import { Navigator } from '@/navigation/navigator'
import { platformName } from '@/platform/platform-name'
import { animations } from '@/resources/animations'
import { palette } from '@/resources/theme'
import { UnityManager } from '@/unity/unity-manager'

const MINIMUM_TIME = 4000

/** Covers the start until the application stands and its animation has been seen. */
export const AppLoadingScreen = ({ isInitialized }: { isInitialized: boolean }) => {
  const [hasTimePassed, setHasTimePassed] = useState(false)
  const [isHidden, setIsHidden] = useState(false)

  useEffect(() => {
    const timer = setTimeout(() => setHasTimePassed(true), MINIMUM_TIME)
    return () => clearTimeout(timer)
  }, [])

  useEffect(() => {
    if (!isInitialized || !hasTimePassed) return
    Navigator.callWhenNavigationReady(() => {
      UnityManager.setCanShowUnityScene(true)
      setIsHidden(true)
    })
  }, [isInitialized, hasTimePassed])

  if (isHidden) return null
  return (
    <Reanimated.View
      testID="loading-screen"
      style={styles.screen}
      exiting={platformName() === 'ios' ? FadeOutUp : undefined}
    >
      <Animation source={animations.loaders['app-loading.json']} autoPlay loop style={styles.animation} />
    </Reanimated.View>
  )
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.electricViolet,
  },
  animation: { width: '100%', height: '100%' },
})
