import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { PrideGradientBackground } from '@/components/gradient-background/pride-gradient-background'
import { useJoinGroup } from '@/hooks'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { strings } from '@/resources/strings'
import { brandFontFamilyHeavy, colors, palette, scaleSize } from '@/resources/theme'

interface GroupChatJoinButtonProps {
  group: Pick<ChatGroup, 'groupId' | 'isPride'>
}

/** Leads into the group. The chat takes its place as soon as the user is in. */
export const GroupChatJoinButton = ({ group: { groupId, isPride } }: GroupChatJoinButtonProps) => {
  const { isJoining, join } = useJoinGroup(groupId)

  return (
    <View style={styles.button}>
      {isPride && <PrideGradientBackground style={StyleSheet.absoluteFill} />}
      <BaseButton
        title={strings[isPride ? 'join-fest' : 'join-chat'].toUpperCase()}
        busy={isJoining}
        onPress={join}
        style={styles.content}
        titleStyle={styles.title}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  button: { backgroundColor: palette.electricViolet, borderRadius: 10, height: scaleSize(50), overflow: 'hidden' },
  content: {
    backgroundColor: colors.transparent,
    borderColor: palette.white12,
    borderRadius: 10,
    borderWidth: 2,
    height: '100%',
  },
  title: { fontFamily: brandFontFamilyHeavy, fontSize: scaleSize(23), lineHeight: scaleSize(27) },
})
