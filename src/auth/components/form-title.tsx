import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors } from '@/resources/theme'

export const FormTitle = ({ children, style }: { children: string; style?: StyleProp<TextStyle> }) => (
  <Text role="heading" style={[styles.title, style]}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 28, lineHeight: 34, marginBottom: 24 },
})
