import type { ReactNode } from 'react'
import { type ColorValue, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamily, brandFontFamilyBold, colors, palette, scaleSize, smallCapitalsStyle } from '@/resources/theme'

/** The title of a purchase dialog, with an empty space for the picture above. */
export const ModalTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
)

/** The line below the title of a purchase dialog, such as "+20% food". */
export const ModalSubtitle = ({ color = palette.white8, children }: { color?: ColorValue; children: ReactNode }) => (
  <Text style={[styles.figure, { color }]}>{children}</Text>
)

interface ModalDescriptionProps {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The description in a purchase dialog. The user can scroll a long one. */
export const ModalDescription = ({ style, children }: ModalDescriptionProps) => (
  <ScrollView style={[styles.box, style]}>
    <Text style={styles.description}>{children}</Text>
  </ScrollView>
)

const styles = StyleSheet.create({
  title: {
    ...smallCapitalsStyle(scaleSize(34)),
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(31),
    marginBottom: scaleSize(5),
    marginTop: scaleSize(100),
    textAlign: 'center',
  },
  figure: {
    ...smallCapitalsStyle(scaleSize(20)),
    fontFamily: brandFontFamily,
    lineHeight: scaleSize(24),
    textAlign: 'center',
  },
  box: { flexGrow: 0, marginVertical: scaleSize(15), maxHeight: 95 },
  description: { color: colors.onColor, fontSize: 16, lineHeight: 19, textAlign: 'center' },
})
