import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '@/resources/theme'

/** Stands for a screen whose code is still on its way. The ground is that of its card. */
export const LoadingView = () => (
  <View aria-busy style={styles.area}>
    <ActivityIndicator size="large" color={colors.placeholder} />
  </View>
)

const styles = StyleSheet.create({ area: { flex: 1, justifyContent: 'center' } })
