import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { palette, scaleSize, screenColors } from '@/resources/theme'
import { buttonSize, buttonsPlace, titlePlace } from '@/swipes/components/card-layout'

/** Stands for a card that is on its way. */
export const FeedLoading = () => (
  <View aria-busy style={styles.page}>
    <ActivityIndicator size="large" color={palette.electricViolet} />
    <View style={[titlePlace, styles.name]} />
    <View style={buttonsPlace}>
      <View style={styles.button} />
      <View style={styles.button} />
      <View style={styles.button} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { backgroundColor: screenColors.mineShaft, flex: 1, justifyContent: 'center' },
  name: {
    backgroundColor: screenColors.white08,
    borderRadius: scaleSize(10),
    height: scaleSize(29),
    right: '50%',
  },
  button: {
    backgroundColor: screenColors.white08,
    borderRadius: buttonSize / 2,
    height: buttonSize,
    marginBottom: scaleSize(25),
    width: buttonSize,
  },
})
