import { View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette, scaleSizeByHeight } from '@/resources/theme'
import { GradientButton } from './gradient-button'
import { leaveTexts } from './leave-texts'

interface AskingProps {
  isPride: boolean
  isLeaving: boolean
  onLeave: () => void
  /** Missing where the group is muted already. */
  onMute?: () => void
}

export const Asking = ({ isPride, isLeaving, onLeave, onMute }: AskingProps) => (
  <>
    <Text role="heading" style={leaveTexts.title}>
      {strings['oh-sweetheart']}
    </Text>
    <Text style={leaveTexts.description}>
      {strings[isPride ? 'leave-pride-chat-description-1' : 'leave-chat-description-1']}
    </Text>
    <Text style={[leaveTexts.description, leaveTexts.last]}>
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
