import { View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette, scaleSizeByHeight } from '@/resources/theme'
import { GradientButton } from './gradient-button'
import { leaveGroupTextStyles } from './leave-group-text-styles'

interface LeaveGroupQuestionProps {
  isPride: boolean
  isLeaving: boolean
  onLeave: () => void
  /** Called if the user mutes the group instead. Undefined if the group is already muted. */
  onMute?: () => void
}

export const LeaveGroupQuestion = ({ isPride, isLeaving, onLeave, onMute }: LeaveGroupQuestionProps) => (
  <>
    <Text role="heading" style={leaveGroupTextStyles.title}>
      {strings['oh-sweetheart']}
    </Text>
    <Text style={leaveGroupTextStyles.description}>
      {strings[isPride ? 'leave-pride-chat-description-1' : 'leave-chat-description-1']}
    </Text>
    <Text style={[leaveGroupTextStyles.description, leaveGroupTextStyles.last]}>
      {strings['leave-chat-description-2']}
      <Text style={bold}>{strings['just-mute']}</Text>
      {strings['leave-chat-description-3']}
    </Text>
    <GradientButton title={strings.leave} busy={isLeaving} onPress={onLeave} />
    {onMute && (
      <View style={gap}>
        <GradientButton title={strings['just-mute']} textColor={palette.teal} onPress={onMute} />
      </View>
    )}
  </>
)

const bold = { fontFamily: brandFontFamilyBold }
const gap = { marginTop: scaleSizeByHeight(15) }
