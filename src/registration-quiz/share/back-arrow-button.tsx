import { useNavigation } from '@react-navigation/native'
import { Image, Pressable, StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { hitSlop } from '@/resources/theme'

/** Leaves a card that has no header. */
export const BackArrowButton = () => {
  const navigation = useNavigation()

  return (
    <Pressable
      role="button"
      aria-label={strings['navigation-bar-back-button-accessibility-label']}
      hitSlop={hitSlop}
      style={styles.button}
      onPress={() => navigation.goBack()}
    >
      <Image source={images.backArrow} style={styles.arrow} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  // On short phones the card reaches up to it.
  button: { alignItems: 'center', height: 24, justifyContent: 'center', marginLeft: 15, width: 24, zIndex: 1 },
  arrow: { height: 22, width: 14 },
})
