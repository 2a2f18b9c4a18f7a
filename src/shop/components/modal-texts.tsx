import type { ReactNode } from 'react'
import { type ColorValue, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { brandFontFamily, brandFontFamilyBold, colors, palette, scaleSize, smallCapitalsStyle } from '@/resources/theme'

/** Leaves room for the picture that reaches into the box. */
export const ModalTitle = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
)

/** A figure beneath the title: how many one has, or what the goods are good for. */
export const ModalSubtitle = ({ color = palette.white8, children }: { color?: ColorValue; children: ReactNode }) => (
  <Text style={[styles.figure, { color }]}>{children}</Text>
)

interface ModalDescriptionProps {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Scrolls when it is long. */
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
