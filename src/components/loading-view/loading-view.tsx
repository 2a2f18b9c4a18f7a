import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '@/resources/theme'

/** A spinner that is visible while the code of screens is loading. */
export const LoadingView = () => (
  <View aria-busy style={styles.area}>
    <ActivityIndicator size="large" color={colors.placeholder} />
  </View>
)

const styles = StyleSheet.create({ area: { flex: 1, justifyContent: 'center' } })
