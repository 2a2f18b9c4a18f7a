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

/** The button to join a group. After joining, the user sees the chat. */
export const GroupChatJoinButton = ({ group: { groupId, isPride } }: GroupChatJoinButtonProps) => {
  const { isJoining, join } = useJoinGroup(groupId)

  return (
    <View style={styles.button}>
      {isPride && <PrideGradientBackground {...slanting} style={StyleSheet.absoluteFill} />}
      <BaseButton
        title={strings[isPride ? 'join-fest' : 'join-chat'].toUpperCase()}
        busy={isJoining}
        onPress={join}
        style={styles.content}
        titleStyle={[styles.title, isPride && styles.onRainbow]}
      />
    </View>
  )
}

const slanting = { start: { x: 0.05, y: 1 }, end: { x: 0.46, y: -1.94 } }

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
  /** Adds a shadow to the text, because white text isn't readable on yellow. */
  onRainbow: { textShadowColor: palette.black5, textShadowOffset: { height: 0, width: 0 }, textShadowRadius: 5 },
})
