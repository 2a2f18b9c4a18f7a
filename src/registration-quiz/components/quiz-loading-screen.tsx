import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '@/resources/theme'

/** Shown until the questions of the quiz are loaded. */
export const QuizLoadingScreen = () => (
  <View aria-busy style={styles.screen}>
    <ActivityIndicator size="large" color={colors.onColor} />
  </View>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1, justifyContent: 'center' },
})
