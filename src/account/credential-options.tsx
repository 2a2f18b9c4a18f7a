import type { StackNavigationOptions } from '@react-navigation/stack'
import { Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { launchContext } from '@/context/launch-context'
import { capitalizeFirstLetter } from '@/core/utilities/texts'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { strings } from '@/resources/strings'
import { brandFontFamily, brandFontFamilyMedium, colors, palette } from '@/resources/theme'

type CredentialProps = ScreenOptionsProps<'ChangeEmail' | 'ChangePassword'> & { navigation: { goBack: () => void } }

/**
 * Returns the header options of the editors for the e-mail address and the password. `forget` is called when the user
 * presses "Cancel".
 */
const credentialOptions =
  (title: string, forget: () => void) =>
  ({ route: { params }, navigation }: CredentialProps): StackNavigationOptions => ({
    title,
    headerTitleAlign: 'center',
    headerLeftContainerStyle: styles.edge,
    headerRightContainerStyle: styles.edge,
    headerLeft: () => (
      <HeaderButton
        title={strings.cancel}
        onPress={() => {
          forget()
          navigation.goBack()
        }}
      />
    ),
    headerRight: () => (
      <HeaderButton
        title={capitalizeFirstLetter(strings.save)}
        isMain
        isDisabled={!params?.saveButtonEnabled}
        onPress={() => params?.onSaveButtonPress?.()}
      />
    ),
  })

export const changeEmailScreenOptions = credentialOptions(strings.email, () => launchContext.auth.actions.resetError())
export const changePasswordScreenOptions = credentialOptions(strings.password, () =>
  launchContext.auth.actions.setPasswordChanged(false),
)

interface HeaderButtonProps {
  title: string
  /** Whether this is the main button of the header, which is highlighted. */
  isMain?: boolean
  isDisabled?: boolean
  onPress: () => void
}

const HeaderButton = ({ title, isMain = false, isDisabled = false, onPress }: HeaderButtonProps) => (
  <Pressable
    role="button"
    aria-disabled={isDisabled}
    disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Text style={[styles.title, isMain && styles.main, isDisabled && styles.disabled]}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  edge: { marginHorizontal: 0 }, // removes the margin, because the buttons have their own padding
  button: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  pressed: { opacity: 0.5 },
  title: { color: colors.text, fontFamily: brandFontFamily, fontSize: 17 },
  main: { color: colors.link, fontFamily: brandFontFamilyMedium },
  disabled: { color: palette.nepal },
})
