import { Image, Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlop, scaleSize } from '@/resources/theme'
import { useGroupChatNotificationState } from '../use-group-chat-notification-state'

interface GroupChatHeaderRightProps {
  groupId: string
  openLeaveMuteModal?: () => void
}

const hitSlopRight = { ...hitSlop, right: 16 }

export const GroupChatHeaderRight = ({ groupId, openLeaveMuteModal }: GroupChatHeaderRightProps) =>
  openLeaveMuteModal ? (
    <Pressable role="button" aria-label={strings['group-options']} hitSlop={hitSlopRight} onPress={openLeaveMuteModal}>
      <Text style={styles.options}>...</Text>
    </Pressable>
  ) : (
    <MuteButton groupId={groupId} />
  )

/** Shows how it is, not what a press does. */
const MuteButton = ({ groupId }: { groupId: string }) => {
  const { groupChatIsMuted, isOnPressDisabled, onUpdateGroupChatNotificationStatus } =
    useGroupChatNotificationState(groupId)

  return (
    <Pressable
      role="button"
      aria-label={strings[groupChatIsMuted ? 'unmute' : 'mute']}
      disabled={isOnPressDisabled}
      hitSlop={hitSlopRight}
      onPress={onUpdateGroupChatNotificationStatus}
    >
      <Image
        source={groupChatIsMuted ? images.chatMuteIcon : images.chatUnmuteIcon}
        resizeMode="contain"
        style={styles.icon}
      />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  options: { color: colors.onColor, fontSize: 21, fontWeight: 900, marginTop: -10 }, // the dots stand on the line
  icon: { height: scaleSize(30), tintColor: colors.onColor, width: scaleSize(30) },
})
