import { Children, type ComponentProps, createContext, type ReactNode, useContext } from 'react'
import { Text as NativeText, Platform, StyleSheet } from 'react-native'
import { brandFontFamily, colors } from '@/resources/theme'

export type TextProps = Omit<ComponentProps<typeof NativeText>, 'allowFontScaling'>

/** A text inside another one takes font and colour from it, as long as it brings none. */
const IsInsideText = createContext(false)

const capitalsOf = (children: ReactNode) =>
  Children.map(children, (child) => (typeof child === 'string' ? child.toUpperCase() : child))

/** The text of every screen: in the brand's font, and at the size designed, whatever font size the system is set to. */
export const Text = ({ style, children, ...props }: TextProps) => {
  const isInsideText = useContext(IsInsideText)
  // Android makes capitals by the phone's language: a Turkish one would write “SİGN İN”.
  const needsCapitals = Platform.OS === 'android' && StyleSheet.flatten(style)?.textTransform === 'uppercase'

  return (
    <IsInsideText value={true}>
      <NativeText {...props} allowFontScaling={false} style={isInsideText ? style : [styles.text, style]}>
        {needsCapitals ? capitalsOf(children) : children}
      </NativeText>
    </IsInsideText>
  )
}

const styles = StyleSheet.create({
  text: { color: colors.text, fontFamily: brandFontFamily },
})
