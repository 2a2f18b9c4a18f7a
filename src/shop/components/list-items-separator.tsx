import { StyleSheet, View } from 'react-native'
import { scaleSize } from '@/resources/theme'

/** The gap between the cards of a horizontal list. */
export const ListItemsSeparator = () => <View style={styles.gap} />

const styles = StyleSheet.create({ gap: { width: scaleSize(10) } })
