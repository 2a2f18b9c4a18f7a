import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, colors, deviceWidth, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { useGroupChatNotificationState } from '../../components/use-group-chat-notification-state'

export const containerHeight = scaleSizeByHeight(50)

/** A banner that is visible while the group is muted, with a button to unmute it. */
export const GroupChatMutedBanner = ({ groupId }: { groupId: string }) => {
  const { groupChatIsMuted, isOnPressDisabled, onUpdateGroupChatNotificationStatus } =
    useGroupChatNotificationState(groupId)

  return (
    <Animated.View
      aria-hidden={!groupChatIsMuted}
      style={[styles.banner, opening.softly, groupChatIsMuted ? styles.open : styles.closed]}
    >
      <Text style={styles.text}>{strings['you-have-notifications-silenced']}</Text>
      <Pressable
        role="button"
        tabIndex={groupChatIsMuted ? 0 : -1}
        disabled={isOnPressDisabled || !groupChatIsMuted}
        onPress={onUpdateGroupChatNotificationStatus}
      >
        <View style={styles.button}>
          <Text style={styles.buttonText}>{strings['notify-anyway']}</Text>
          <Image source={images.chatUnmuteIcon} resizeMode="contain" style={styles.icon} />
        </View>
      </Pressable>
    </Animated.View>
  )
}

const opening = css.create({ softly: { transitionDuration: 300, transitionProperty: ['height', 'opacity'] } })

const ICON = scaleSizeByHeight(16)

const styles = StyleSheet.create({
  banner: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', width: deviceWidth },
  open: { height: containerHeight, opacity: 1 },
  closed: { height: 0, opacity: 0 },
  text: { color: colors.secondaryText, fontSize: 12 },
  button: { alignItems: 'center', flexDirection: 'row', gap: scaleSize(5), padding: scaleSize(5) },
  buttonText: { color: palette.electricViolet, fontFamily: brandFontFamilyMedium, fontSize: 12 },
  icon: { height: ICON, tintColor: palette.electricViolet, width: ICON },
})
