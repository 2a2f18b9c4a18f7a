import type { StackNavigationOptions } from '@react-navigation/stack'
import type { RouteParams, ScreenOptionsProps } from '@/navigation/route-params'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { palette } from '@/resources/theme'
import { getDefaultHeaderNavigationOptions } from './components/editor-header'

type EditorProps = ScreenOptionsProps<'EditName'> & { navigation: { goBack: () => void } }

/**
 * Returns the header options of a screen that edits the profile. `atFirst` is the state of the "Save" button until the
 * screen sets it.
 */
const editorOptions =
  (title: string, atFirst?: RouteParams['EditName']) =>
  ({ route, navigation }: EditorProps): StackNavigationOptions => ({
    title,
    ...getDefaultHeaderNavigationOptions({ ...atFirst, ...route.params, navigation }),
  })

export const editNameScreenOptions = editorOptions(strings['my-name'])
export const editAboutScreenOptions = editorOptions(strings['about-me'])
export const editPronounsScreenOptions = editorOptions(strings['my-pronouns'])
export const editTagsScreenOptions = ({ navigation }: Pick<EditorProps, 'navigation'>): StackNavigationOptions => ({
  title: strings['my-tags'],
  ...getDefaultHeaderNavigationOptions({ navigation }),
})
export const verifyAgeScreenOptions = editorOptions(strings['age-and-zodiac'], { saveDisabled: true, onSave: () => {} })

/** The back button closes two screens: this one, and the previous one with the field for the e-mail address. */
export const checkEmailScreenOptions = ({
  navigation,
}: {
  navigation: { pop: (count: number) => void }
}): StackNavigationOptions => ({
  gestureEnabled: false,
  headerLeft: () => <HeaderBackButton onPress={() => navigation.pop(2)} tintColor={palette.black} />,
})
