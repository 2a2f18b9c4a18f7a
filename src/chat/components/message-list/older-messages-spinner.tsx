import { memo } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'

/** The spinner above the oldest message, while older ones are loading. */
export const OlderMessagesSpinner = memo(({ isReading }: { isReading: boolean }) => (
  <View style={styles.place}>{isReading && <ActivityIndicator color={palette.electricViolet} />}</View>
))

const styles = StyleSheet.create({
  /** This space keeps its height when the spinner disappears, so that the messages don't move. */
  place: { height: scaleSize(36), justifyContent: 'flex-end', width: deviceWidth },
})
