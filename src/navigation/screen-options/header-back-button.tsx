import { type ColorValue, Image, Pressable, StyleSheet } from 'react-native'
import { testId } from '@/platform/views/test-id'
import { shell } from '@/resources/images/shell.generated'
import { commonStrings } from '@/resources/strings/en/common'
import { colors, hitSlopLeft16 } from '@/resources/theme'

interface HeaderBackButtonProps {
  onPress?: () => void
  tintColor?: ColorValue
}

const label = commonStrings['navigation-bar-back-button-accessibility-label']

/** A back arrow, mainly for headers. */
export const HeaderBackButton = ({ onPress, tintColor = colors.headerTitle }: HeaderBackButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    {...testId(label)}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Image source={shell.backIcon} resizeMode="contain" style={[styles.icon, { tintColor }]} />
  </Pressable>
)

const ICON = 24

const styles = StyleSheet.create({
  /**
   * The padding enlarges the area for touches, because browsers don't support `hitSlop`. The fixed width keeps the
   * button from growing with its container.
   */
  button: {
    margin: -hitSlopLeft16.top,
    marginLeft: -hitSlopLeft16.left,
    padding: hitSlopLeft16.top,
    paddingLeft: hitSlopLeft16.left,
    width: hitSlopLeft16.left + ICON + hitSlopLeft16.right,
  },
  icon: { height: ICON, width: ICON },
  pressed: { opacity: 0.5 },
})
