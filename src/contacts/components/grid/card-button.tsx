import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { colors, palette, scaleSize } from '@/resources/theme'

interface RoundButtonProps {
  label: string
  /** The person's name, for screen readers. Each card has the same button, so the name is needed. */
  name: string | undefined
  icon: ImageSourcePropType
  disabled?: boolean
  onPress: () => void
}

/** A round button in the upper corner of a person's card. */
export const CardButton = ({ label, name = '', icon, disabled = false, onPress }: RoundButtonProps) => (
  <PressableInScrollView
    role="button"
    aria-label={`${label} ${name}`.trim()}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
  </PressableInScrollView>
)

/** Looks like `CardButton`, but isn't a button. A touch presses the card below. */
export const PersonCardMark = ({ icon }: Pick<RoundButtonProps, 'icon'>) => (
  <View style={[styles.button, styles.mark]}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
  </View>
)

const size = scaleSize(50)

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: palette.black3,
    borderRadius: size / 2,
    height: size,
    justifyContent: 'center',
    position: 'absolute',
    right: scaleSize(10),
    top: scaleSize(10),
    width: size,
  },
  mark: { pointerEvents: 'none' },
  pressed: { transform: [{ scale: 0.94 }] },
  icon: { height: scaleSize(26), tintColor: colors.onColor, width: scaleSize(26) },
})
