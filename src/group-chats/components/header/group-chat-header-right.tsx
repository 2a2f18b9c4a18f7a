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

export const GroupChatHeaderRight = ({ groupId, openLeaveMuteModal }: GroupChatHeaderRightProps) =>
  openLeaveMuteModal ? (
    <Pressable role="button" aria-label={strings['group-options']} onPress={openLeaveMuteModal} style={styles.button}>
      <Text style={styles.options}>...</Text>
    </Pressable>
  ) : (
    <MuteButton groupId={groupId} />
  )

/** The button that mutes and unmutes the group. Its icon shows the current state. */
const MuteButton = ({ groupId }: { groupId: string }) => {
  const { groupChatIsMuted, isOnPressDisabled, onUpdateGroupChatNotificationStatus } =
    useGroupChatNotificationState(groupId)

  return (
    <Pressable
      role="button"
      aria-label={strings[groupChatIsMuted ? 'unmute' : 'mute']}
      disabled={isOnPressDisabled}
      onPress={onUpdateGroupChatNotificationStatus}
      style={styles.button}
    >
      <Image
        source={groupChatIsMuted ? images.chatMuteIcon : images.chatUnmuteIcon}
        resizeMode="contain"
        style={styles.icon}
      />
    </Pressable>
  )
}

const EDGE = 16

const styles = StyleSheet.create({
  /** Browsers don't support `hitSlop`, so a large padding makes the button easy to press. */
  button: { margin: -hitSlop.top, marginRight: -EDGE, padding: hitSlop.top, paddingRight: EDGE },
  /** The three dots are at the bottom of their line, so a negative margin moves them up. */
  options: { color: colors.onColor, fontSize: 21, fontWeight: 900, marginTop: -10 },
  icon: { height: scaleSize(30), tintColor: colors.onColor, width: scaleSize(30) },
})
