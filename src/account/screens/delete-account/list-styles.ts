import { StyleSheet } from 'react-native'
import { bottomInset, colors } from '@/resources/theme'

/** Of pages that are a title and rows. */
export const listStyles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: bottomInset + 24 },
  header: { marginBottom: 12 },
})
