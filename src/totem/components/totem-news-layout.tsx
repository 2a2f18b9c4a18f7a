import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import { Button } from '@/components/button/button'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { Text } from '@/components/text/text'
import { withTouchAction } from '@/platform/touch/with-touch-action'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, colors, hitSlop, smallCapitalsStyle, topInset } from '@/resources/theme'

interface TotemNewsProps {
  buttonTitle: string
  onPress: () => void
  children: ReactNode
}

/** The layout of screens that show good news about the totem, such as gifts. A swipe up closes the screen. */
export const TotemNewsLayout = ({ buttonTitle, onPress, children }: TotemNewsProps) => {
  const { goBack } = useNavigation()
  useEscapeKey(goBack)
  const swipeUp = usePanGesture(
    withTouchAction('pan-x', { runOnJS: true, activeOffsetY: -40, failOffsetX: [-30, 30], onActivate: () => goBack() }),
  )

  return (
    <GestureDetector gesture={swipeUp}>
      <View style={styles.screen}>
        <Image aria-hidden source={images.blurBackground} style={styles.background} />
        <Pressable role="button" aria-label={strings.close} hitSlop={hitSlop} onPress={goBack} style={styles.close}>
          <Image source={images.backIcon} style={styles.arrow} />
          <Text style={styles.hint}>{strings['swipe-up']}</Text>
        </Pressable>
        {children}
        <Button title={buttonTitle} onPress={onPress} style={styles.button} />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    backgroundColor: colors.brandGround,
    flex: 1,
    overflow: 'hidden',
    paddingBottom: 24 + bottomInset,
    paddingHorizontal: 20,
    paddingTop: 12 + topInset,
  },
  background: { ...StyleSheet.absoluteFill, height: 'auto', width: 'auto' },
  close: { alignItems: 'center', minHeight: 44, zIndex: 1 },
  arrow: { height: 24, tintColor: colors.onColor, transform: [{ rotate: '90deg' }], width: 24 },
  hint: { ...smallCapitalsStyle(18), color: colors.onColor },
  button: { alignSelf: 'stretch', marginTop: 'auto' },
})
