import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors, palette, scaleSize } from '@/resources/theme'
import { buttonSize, buttonsPlace, titlePlace } from '@/swipes/components/card-layout'
import { CardShade } from '@/swipes/components/gallery/card-shade'

/** Stands for a card that is on its way. */
export const FeedLoading = () => (
  <View aria-busy style={styles.page}>
    <CardShade />
    <ActivityIndicator size="large" color={colors.onColor} />
    <View style={[titlePlace, styles.name]} />
    <View style={buttonsPlace}>
      <View style={styles.button} />
      <View style={styles.button} />
      <View style={styles.button} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.brandGround, justifyContent: 'center' },
  name: {
    backgroundColor: palette.white2,
    borderRadius: scaleSize(10),
    height: scaleSize(29),
    right: '50%',
  },
  button: {
    backgroundColor: palette.white2,
    borderRadius: buttonSize / 2,
    height: buttonSize,
    marginBottom: scaleSize(25),
    width: buttonSize,
  },
})
