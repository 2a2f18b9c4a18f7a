import { Children, type ComponentProps, createContext, type ReactNode, useContext } from 'react'
import { Text as NativeText, Platform, StyleSheet } from 'react-native'
import { brandFontFamily, colors } from '@/resources/theme'

export type TextProps = Omit<ComponentProps<typeof NativeText>, 'allowFontScaling'>

/** Whether a text is inside another text. If so, it inherits the font and the colour. */
const IsInsideText = createContext(false)

const capitalsOf = (children: ReactNode) =>
  Children.map(children, (child) => (typeof child === 'string' ? child.toUpperCase() : child))

/** The standard text component. It has the brand's font, and ignores the font size of the system. */
export const Text = ({ style, children, ...props }: TextProps) => {
  const isInsideText = useContext(IsInsideText)
  // Android uses the phone's language for capitals: in Turkish, “Sign in” would become “SİGN İN”.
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
