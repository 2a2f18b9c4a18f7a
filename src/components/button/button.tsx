import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentProps } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { colors, palette, styleVariables } from '@/resources/theme'

type ButtonProps = Pick<
  ComponentProps<typeof BaseButton>,
  'title' | 'titleStyle' | 'iconRight' | 'disabled' | 'busy' | 'onPress' | 'testID'
> & {
  /** Where it stands, and how wide. */
  style?: StyleProp<ViewStyle>
}

/** The one button of a screen that leads on, in the brand's warm colours. */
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

/** Of whatever lies beneath: on violet and on white it looks switched off. */
const shade = [palette.black4, palette.black4] as const
const from = { x: 0, y: 0 }
const to = { x: 1, y: 1 }
/** White can be read on the second colour, so it begins before the longest title. */
const stops = [0, 0.3] as const

const styles = StyleSheet.create({
  button: { borderRadius: 28, overflow: 'hidden' },
  content: {
    backgroundColor: colors.transparent,
    borderRadius: 28,
    height: 56,
    outlineColor: colors.onColor, // browsers mark the focus with it, within the edge that cuts off the rest
    outlineOffset: -5,
  },
  disabled: { opacity: 0.7 },
})
