import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, scaleSize, smallCapitals } from '@/resources/theme'

/** Leaves room for the picture that reaches into the box. */
export const ModalTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  title: {
    ...smallCapitals(scaleSize(34)),
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(31),
    marginBottom: scaleSize(5),
    marginTop: scaleSize(100),
    textAlign: 'center',
  },
})
