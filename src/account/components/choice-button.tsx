import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { Text } from '@/components/text/text'
import { brandFontFamilySemibold, colors, palette, screenColors } from '@/resources/theme'

interface ChoiceButtonProps {
  text: string
  isChosen: boolean
  onPress: () => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** A button for one of several options. For screen readers it is a checkbox. */
export const ChoiceButton = ({ text, isChosen, onPress, disabled, style }: ChoiceButtonProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isChosen}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    onKeyDown={disabled ? undefined : createKeyHandler(' ', onPress)}
    style={({ pressed }) => [styles.pill, isChosen && styles.chosen, style, pressed && styles.pressed]}
  >
    <Text style={[styles.text, isChosen && styles.chosenText]}>{text}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: screenColors.periwinkle,
    borderRadius: 10,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  chosen: { backgroundColor: palette.electricViolet },
  pressed: { transform: [{ scale: 0.97 }] },
  text: {
    color: colors.text, // dark text, because white text would be unreadable on the light background
    fontFamily: brandFontFamilySemibold,
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
  },
  chosenText: { color: colors.onColor },
})
