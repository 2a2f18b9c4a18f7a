import { LinearGradient } from 'expo-linear-gradient'
import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { brandFontFamilyHeavy, colors, palette, scaleSize, screenColors } from '@/resources/theme'

interface GradientButtonProps {
  title: string
  onPress: () => void
  textColor?: string
  busy?: boolean
}

/** A button with a gradient similar to that of the user's own messages in a group. */
export const GradientButton = memo(
  ({ title, onPress, textColor = colors.onColor, busy = false }: GradientButtonProps) => (
    <LinearGradient colors={violetToBlue} start={from} end={to} style={styles.button}>
      <BaseButton
        title={title}
        busy={busy}
        onPress={onPress}
        style={styles.content}
        titleStyle={[styles.title, { color: textColor }]}
      />
    </LinearGradient>
  ),
)

const violetToBlue = [palette.purple, screenColors.darkBlue65] as const
const from = { x: 0.06, y: 0 }
const to = { x: 1.27, y: 1 }

const styles = StyleSheet.create({
  button: { borderRadius: 10, overflow: 'hidden' },
  content: {
    backgroundColor: colors.transparent,
    borderColor: palette.white12,
    borderRadius: 10,
    borderWidth: 2,
    height: scaleSize(50),
    outlineColor: colors.onColor,
    outlineOffset: -5,
  },
  title: {
    fontFamily: brandFontFamilyHeavy,
    fontSize: scaleSize(23),
    lineHeight: scaleSize(27),
    textTransform: 'uppercase',
  },
})
