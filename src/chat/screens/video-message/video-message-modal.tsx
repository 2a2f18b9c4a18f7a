import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { css } from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { usePullToClose } from '@/components/pull-away/use-pull-to-close'
import { type VideoMethods, VideoWithoutControls } from '@/components/video/video-without-controls'
import { useParams } from '@/navigation/use-params'
import { useIsScreenReaderOn } from '@/platform/screen/screen-reader'
import { palette } from '@/resources/theme'
import { CloseButton } from '../../components/viewers/close-button'
import { CustomControls } from '../../components/viewers/custom-controls'
import { useMessageVideo } from '../../components/viewers/use-message-video'

/** In ms. How long the controls stay visible while a video plays. */
const STAY = 3000

/** Hides the controls of a playing video after a while. With a screen reader, they are always visible. */
const useControls = (isPaused: boolean) => {
  const hasReader = useIsScreenReaderOn()
  const [areShown, setAreShown] = useState(true)
  useEffect(() => {
    if (!areShown || isPaused) return
    const timer = setTimeout(setAreShown, STAY, false)
    return () => clearTimeout(timer)
  }, [areShown, isPaused])
  return { areShown: areShown || hasReader, show: () => setAreShown(true), toggle: () => setAreShown(!areShown) }
}

export const VideoMessageModal = () => {
  const isFocused = useIsFocused()
  const player = useRef<VideoMethods>(null)
  const [isPaused, setIsPaused] = useState(false)
  const [isHeld, setIsHeld] = useState(false)
  const [isBuffering, setIsBuffering] = useState(false)
  const [{ time, duration }, setProgress] = useState({ time: 0, duration: 0 })
  const controls = useControls(isPaused || isHeld)
  const { pull, pulled } = usePullToClose()

  const stop = () => {
    setIsPaused(true)
    setIsBuffering(false)
    controls.show()
  }
  const { address, still } = useMessageVideo(useParams<'VideoMessageModal'>(), isFocused && !isPaused, stop)
  const seek = (seconds: number) => {
    player.current?.seek(seconds)
    setProgress({ time: seconds, duration })
  }
  const isLoading = !address && !isPaused

  return (
    <GestureDetector gesture={pull}>
      <Animated.View style={[styles.screen, pulled]}>
        <Pressable accessible={false} tabIndex={-1} onPress={controls.toggle} style={StyleSheet.absoluteFill}>
          {duration === 0 && <RetryingImage source={still} contentFit="contain" style={StyleSheet.absoluteFill} />}
          {address && (
            <VideoWithoutControls
              ref={player}
              address={address}
              isPlaying={isFocused && !isPaused && !isHeld}
              onProgress={(progress) => isHeld || setProgress(progress)}
              onBuffering={setIsBuffering}
              onEnd={() => {
                stop()
                seek(0)
              }}
              onRefuse={stop}
            />
          )}
        </Pressable>
        {(isLoading || isBuffering) && (
          <View style={styles.spinner}>
            <ActivityIndicator size="large" color={palette.lightBlue} />
          </View>
        )}
        <Animated.View
          pointerEvents={controls.areShown ? 'box-none' : 'none'}
          style={[StyleSheet.absoluteFill, fading.softly, { opacity: controls.areShown ? 1 : 0 }]}
        >
          <CloseButton />
          <View style={styles.panel}>
            <CustomControls
              time={time}
              duration={duration}
              isPaused={isPaused}
              isLoading={isLoading}
              onSeek={seek}
              onHold={setIsHeld}
              onToggle={() => setIsPaused(!isPaused)}
            />
          </View>
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  )
}

const fading = css.create({ softly: { transitionDuration: 300, transitionProperty: 'opacity' } })

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.black, flex: 1 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  panel: { bottom: 0, left: 0, position: 'absolute', right: 0 },
})
