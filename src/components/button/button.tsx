import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentProps } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { colors, palette, styleVariables } from '@/resources/theme'

type ButtonProps = Pick<
  ComponentProps<typeof BaseButton>,
  'title' | 'titleStyle' | 'iconRight' | 'disabled' | 'busy' | 'onPress' | 'testID'
> & {
  /** The position and width of the button. */
  style?: StyleProp<ViewStyle>
}

/** The main button of a screen, with the brand's orange and red gradient. */
export const Button = ({ style, ...props }: ButtonProps) => (
  <LinearGradient
    colors={props.disabled ? shade : styleVariables.$buttonGradientColor}
    start={from}
    end={to}
    locations={stops}
    style={[styles.button, style]}
  >
    <BaseButton {...props} style={[styles.content, props.disabled && styles.disabled]} />
  </LinearGradient>
)

/** The background of a disabled button. It is translucent, so that it suits violet and white screens. */
const shade = [palette.black4, palette.black4] as const
const from = { x: 0, y: 0 }
const to = { x: 1, y: 1 }
/** The positions of the two colours. The second colour begins early, because white text is readable only there. */
const stops = [0, 0.3] as const

const styles = StyleSheet.create({
  button: { borderRadius: 28, overflow: 'hidden' },
  content: {
    backgroundColor: colors.transparent,
    borderRadius: 28,
    height: 56,
    // Places the browser's focus outline inside the button, because `overflow` hides everything outside.
    outlineColor: colors.onColor,
    outlineOffset: -5,
  },
  disabled: { opacity: 0.7 },
})
