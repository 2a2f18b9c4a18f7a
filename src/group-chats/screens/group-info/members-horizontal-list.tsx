import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { LongList } from '@/components/long-list/long-list'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { useCurrentUserId, useStream } from '@/hooks'
import { emptyGroupMembers, type GroupMember } from '@/models/group-chats/group-members'
import { palette, scaleSize } from '@/resources/theme'
import {
  MembersHorizontalListItem,
  memberCardGap,
  memberCardHeight,
  memberCardWidth,
  memberPhotoStyle,
} from './members-horizontal-list-item'

const MOST = 10

interface MembersHorizontalListProps {
  groupId: string
  navigateToChat: (member: GroupMember) => void
}

/** A row of some members, chosen at random each time. */
export const MembersHorizontalList = ({ groupId, navigateToChat }: MembersHorizontalListProps) => {
  const { randomMembers, randomMembersIds } =
    useStream(context.groupChats.selectors.membersOfGroup$(groupId)) ?? emptyGroupMembers
  const currentUserId = useCurrentUserId()
  const userIds = randomMembersIds.filter((userId) => userId !== currentUserId).slice(0, MOST)

  useEffect(() => {
    const reading = repeatUntilDone(context.groupChats.actions.getRandomGroupMembers, { groupId }).subscribe()
    return () => reading.unsubscribe()
  }, [groupId])

  return (
    <View style={styles.strip}>
      {userIds.length === 0 ? (
        <MembersHorizontalEmptyComponent />
      ) : (
        <LongList
          horizontal
          data={userIds}
          extraData={randomMembers}
          keyExtractor={(userId) => userId}
          renderItem={({ item: userId }) => (
            <MembersHorizontalListItem member={randomMembers[userId]} navigateToChat={navigateToChat} />
          )}
          rowSize={memberCardWidth + memberCardGap}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.content}
        />
      )}
    </View>
  )
}

const MembersHorizontalEmptyComponent = () => (
  <View aria-hidden style={styles.empty}>
    {fadings.map((opacity) => (
      <View key={opacity} style={[memberPhotoStyle, styles.emptyCard, { opacity }]} />
    ))}
  </View>
)

const fadings = [0.2, 0.15, 0.1, 0.05]

const styles = StyleSheet.create({
  strip: { height: memberCardHeight, marginBottom: scaleSize(8) },
  content: { paddingLeft: scaleSize(16), paddingRight: scaleSize(16) - memberCardGap },
  empty: { flexDirection: 'row', gap: memberCardGap, overflow: 'hidden', paddingLeft: scaleSize(16) },
  emptyCard: { backgroundColor: palette.fog, flexShrink: 0 },
})
