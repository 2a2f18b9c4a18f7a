import { Image, Pressable, StyleSheet } from 'react-native'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlop, palette, topInset } from '@/resources/theme'

/** The button that closes a photo or video. Its dark background makes it visible on any picture. */
export const CloseButton = () => {
  const close = useCloseScreen()
  useEscapeKey(close)

  return (
    <Pressable role="button" aria-label={strings.close} hitSlop={hitSlop} onPress={close} style={styles.button}>
      <Image source={images.backIcon} style={styles.icon} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: palette.black4,
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    left: 16,
    position: 'absolute',
    top: topInset + 5,
    width: 36,
  },
  icon: { height: 24, tintColor: colors.onColor, width: 24 },
})
