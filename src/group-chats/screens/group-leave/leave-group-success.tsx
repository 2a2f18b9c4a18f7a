import { Text } from '@/components/text/text'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold } from '@/resources/theme'
import { GradientButton } from './gradient-button'
import { leaveGroupTextStyles } from './leave-group-text-styles'

const openContacts = () => Navigator.navigate(ContactRoutes.Contacts)

export const LeaveGroupSuccess = ({ isPride }: { isPride: boolean }) => (
  <>
    <Text role="heading" style={leaveGroupTextStyles.title}>
      {strings['ok-darling']}
    </Text>
    <Text style={[leaveGroupTextStyles.description, leaveGroupTextStyles.last, bold]}>
      {strings[isPride ? 'happy-to-see-you' : 'happy-to-see-you-re-join']}
    </Text>
    <GradientButton title={strings['got-it']} onPress={openContacts} />
  </>
)

const bold = { fontFamily: brandFontFamilyBold }
