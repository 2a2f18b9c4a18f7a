import { type ComponentProps, createContext, useContext } from 'react'
import { Text as NativeText, StyleSheet } from 'react-native'
import { brandFontFamily, colors } from '@/resources/theme'

export type TextProps = Omit<ComponentProps<typeof NativeText>, 'allowFontScaling'>

/** A text inside another one takes font and colour from it, as long as it brings none. */
const IsInsideText = createContext(false)

/** The text of every screen: in the brand's font, and at the size designed, whatever font size the system is set to. */
export const Text = ({ style, ...props }: TextProps) => {
  const isInsideText = useContext(IsInsideText)

  return (
    <IsInsideText value={true}>
      <NativeText {...props} allowFontScaling={false} style={isInsideText ? style : [styles.text, style]} />
    </IsInsideText>
  )
}

const styles = StyleSheet.create({
  text: { color: colors.text, fontFamily: brandFontFamily },
})
