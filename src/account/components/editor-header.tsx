import type { StackNavigationOptions } from '@react-navigation/stack'
import { Pressable, StyleSheet } from 'react-native'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette } from '@/resources/theme'
import { GradientText } from './gradient-text'

interface EditorHeader {
  /** Without it there is nothing to save by hand. */
  onSave?: () => void
  saveDisabled?: boolean
  navigation: { goBack: () => void }
}

/** The header of all editors: the way back, and "Save". */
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
    fontWeight: undefined, // the font has it
    lineHeight: 21,
    textAlign: 'center',
  },
  /** The edge of the screen belongs to the button. Padding, because browsers know no wider touch area. */
  button: { marginRight: -16, paddingLeft: 10, paddingRight: 16, paddingVertical: 12 },
  pressed: { opacity: 0.5 },
  label: { fontSize: 18, lineHeight: 21 },
  labelBox: { height: 21, width: 45 },
})
