import { memo } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'

/** Above the oldest message: whether older ones are on their way. */
export const OlderMessagesSpinner = memo(({ isReading }: { isReading: boolean }) => (
  <View style={styles.place}>{isReading && <ActivityIndicator color={palette.electricViolet} />}</View>
))

const styles = StyleSheet.create({
  /** It has its room from the start, or the messages would move. The header's handle lies over its upper end. */
  place: { height: scaleSize(36), justifyContent: 'flex-end', width: deviceWidth },
})
