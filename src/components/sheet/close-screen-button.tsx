import { useNavigation } from '@react-navigation/native'
import { Image, Pressable, StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlopLeft16, topInset } from '@/resources/theme'

/** The button that closes a modal screen, at its upper left. */
export const CloseScreenButton = () => {
  const { goBack } = useNavigation()

  return (
    <Pressable role="button" aria-label={strings.close} hitSlop={hitSlopLeft16} style={styles.button} onPress={goBack}>
      <Image source={images.backArrow} style={styles.arrow} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: colors.brandGround, // keeps the white arrow visible in front of text
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    left: 16,
    position: 'absolute',
    top: topInset + 20,
    width: 36,
  },
  arrow: { height: 18, marginRight: 2, width: 12 },
})
