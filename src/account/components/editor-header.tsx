import type { StackNavigationOptions } from '@react-navigation/stack'
import { Pressable, StyleSheet } from 'react-native'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { GradientText } from './gradient-text'

interface EditorHeader {
  /** Called when the user presses "Save". If this is undefined, the header has no such button. */
  onSave?: () => void
  saveDisabled?: boolean
  navigation: { goBack: () => void }
}

/** Returns the header options of the screens that edit the profile. */
export const getDefaultHeaderNavigationOptions = ({
  onSave,
  saveDisabled = false,
  navigation,
}: EditorHeader): StackNavigationOptions => ({
  headerShown: true,
  headerTitleAlign: 'center',
  headerTitleStyle: styles.title,
  headerLeftContainerStyle: { marginStart: 16 },
  headerLeft: () => <HeaderBackButton onPress={navigation.goBack} tintColor={palette.nepal} />,
  ...(onSave && { headerRight: () => <SaveButton onPress={onSave} isDisabled={saveDisabled} /> }),
})

const SaveButton = ({ onPress, isDisabled }: { onPress: () => void; isDisabled: boolean }) => (
  <Pressable
    role="button"
    aria-label={strings.save}
    aria-disabled={isDisabled}
    disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <GradientText
      text={strings.save}
      colors={isDisabled ? disabledGradientColors : gradientColors}
      textStyle={styles.label}
      containerStyle={styles.labelBox}
    />
  </Pressable>
)

const gradientColors = [palette.purple, palette.darkBlue] as const
const disabledGradientColors = [palette.nepal, palette.nepal] as const

const styles = StyleSheet.create({
  title: {
    color: colors.secondaryText,
    fontFamily: brandFontFamilyBold,
    fontSize: 18,
    fontWeight: undefined, // no weight, because the font itself is already bold
    lineHeight: 21,
    textAlign: 'center',
  },
  /** The padding makes the button reach the edge of the screen. Browsers don't support `hitSlop` for this. */
  button: { marginRight: -16, paddingLeft: 10, paddingRight: 16, paddingVertical: 12 },
  pressed: { opacity: 0.5 },
  label: { fontSize: 18, lineHeight: 21 },
  labelBox: { height: 21, width: 45 },
})
