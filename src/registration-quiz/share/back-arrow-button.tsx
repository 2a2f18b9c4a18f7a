import { useNavigation } from '@react-navigation/native'
import { Image, Pressable, StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { hitSlop } from '@/resources/theme'

/** A back button for screens without a header. */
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
  // The button needs a `zIndex`, because the card overlaps it on some phones.
  button: { alignItems: 'center', height: 24, justifyContent: 'center', marginLeft: 15, width: 24, zIndex: 1 },
  arrow: { height: 22, width: 14 },
})
