import { Text } from '@/components/text/text'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold } from '@/resources/theme'
import { GradientButton } from './gradient-button'
import { leaveTexts } from './leave-texts'

const openContacts = () => Navigator.navigate(ContactRoutes.Contacts)

export const Thanks = ({ isPride }: { isPride: boolean }) => (
  <>
    <Text role="heading" style={leaveTexts.title}>
      {strings['ok-darling']}
    </Text>
    <Text style={[leaveTexts.description, leaveTexts.last, bold]}>
      {strings[isPride ? 'happy-to-see-you' : 'happy-to-see-you-re-join']}
    </Text>
    <GradientButton title={strings['got-it']} onPress={openContacts} />
  </>
)

const bold = { fontFamily: brandFontFamilyBold }
