import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { getGroupChatDestination } from '@/components/group-chat-destination'
import { FastPhoto } from '@/components/photo/fast-photo'
import { getGroupPicture } from '@/components/photo/group-picture'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { UnreadBadge } from '@/contacts/components/unread-badge'
import { context } from '@/context'
import { useJoinGroup, useStream } from '@/hooks'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { Navigator } from '@/navigation/navigator'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, palette, scaleSize } from '@/resources/theme'
import { getGroupRowTexts } from './group-row-texts'
import { ITEM_HEIGHT } from './row-layout'

/**
 * The row of a group that the user has joined or can join. New messages in other groups don't render this row again.
 */
export const GroupChatListItem = memo(({ groupId }: { groupId: string }) => {
  const { selectors } = context.groupChats
  const joined = useStream(selectors.getGroupById$(groupId))
  const available = useStream(selectors.getAvailableGroupById$(groupId))
  const firstReadableNumber = useStream(selectors.groupsRequestFromNumber$)[groupId]
  const unread = useStream(selectors.unreadMessages$(groupId))
  const group = joined ?? available
  if (!group) return null

  const { sender, text } = getGroupRowTexts(group, firstReadableNumber)
  return (
    <View style={styles.row}>
      <PressableInScrollView
        role="button"
        onPress={() => Navigator.navigate(...getGroupChatDestination(group))}
        style={({ pressed }) => [styles.group, pressed && styles.pressed]}
      >
        <View style={styles.pictureArea}>
          <FastPhoto source={getGroupPicture(group)} contentFit="contain" style={styles.picture} />
          {unread > 0 && <UnreadBadge unreadCount={unread} maxValue={9} containerStyle={styles.badge} />}
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {group.name.toUpperCase()}
          </Text>
          {Boolean(sender) && (
            <Text numberOfLines={1} style={styles.sender}>
              {sender}
            </Text>
          )}
          <Text numberOfLines={1} style={[styles.text, sender !== undefined && styles.said]}>
            {text}
          </Text>
        </View>
      </PressableInScrollView>
      {group.isAvailableToJoin && <JoinButton group={group} />}
    </View>
  )
})

const JoinButton = ({ group: { groupId, isPride } }: { group: ChatGroup }) => {
  const { isJoining, join } = useJoinGroup(groupId)
  return (
    <BaseButton
      title={strings[isPride ? 'join-fest' : 'join-chat'].toUpperCase()}
      busy={isJoining}
      onPress={join}
      style={styles.join}
      titleStyle={styles.joinText}
    />
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', height: ITEM_HEIGHT, marginBottom: scaleSize(20) },
  group: { alignItems: 'center', flex: 1, flexDirection: 'row', height: '100%', paddingRight: scaleSize(14) },
  pressed: { backgroundColor: palette.blueChalk },
  pictureArea: { height: scaleSize(87), width: scaleSize(110) },
  picture: { flex: 1 },
  badge: { bottom: scaleSize(6), position: 'absolute', right: scaleSize(10) },
  texts: { flex: 1, marginLeft: scaleSize(4) },
  name: { fontFamily: brandFontFamilySemibold, fontSize: scaleSize(16), lineHeight: scaleSize(22) },
  sender: { fontSize: scaleSize(14), lineHeight: scaleSize(18) },
  text: { color: colors.secondaryText, fontSize: scaleSize(14), lineHeight: scaleSize(18) },
  said: { color: colors.text, opacity: 0.7 },
  join: {
    backgroundColor: palette.springGreen,
    borderRadius: scaleSize(22),
    height: scaleSize(44),
    marginRight: scaleSize(14),
    paddingHorizontal: scaleSize(14),
    width: 'auto',
  },
  joinText: { color: colors.text, fontSize: scaleSize(13) },
})
