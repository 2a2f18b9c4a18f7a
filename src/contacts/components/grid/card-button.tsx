import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { colors, palette, scaleSize } from '@/resources/theme'

interface RoundButtonProps {
  label: string
  /** Of the person, for screen readers: each card has such a button. */
  name: string | undefined
  icon: ImageSourcePropType
  disabled?: boolean
  onPress: () => void
}

/** In the upper corner of a card. */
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

/** The same, to look at: a touch goes through it to the card. */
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
