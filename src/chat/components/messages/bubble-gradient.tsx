import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'

/** The gradient behind texts in groups. */
export const BubbleGradient = ({ colors: [from, to] }: { colors: readonly [string, string] }) => (
  <LinearGradient colors={[from, `${to}a6`]} start={start} end={end} style={styles.ground} />
)

const start = { x: 0.06, y: 0 }
const end = { x: 1.27, y: 1 }

const styles = StyleSheet.create({ ground: { ...StyleSheet.absoluteFill, borderRadius: 10 } })
