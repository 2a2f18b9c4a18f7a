import { useEffect, useState } from 'react'
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native'
import { LongList } from '@/components/long-list/long-list'
import { SpokenText } from '@/components/text/spoken-text'
import { context } from '@/context'
import { useCurrentUserId, useKeyboard, useStream } from '@/hooks'
import { emptyGroupMembers, type GroupMember } from '@/models/group-chats/group-members'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, colors, deviceWidth, palette, scaleSize } from '@/resources/theme'
import { createMembersFetcher } from './members-fetcher'
import { MembersHorizontalList } from './members-horizontal-list'
import { MembersListItem, memberRowHeight } from './members-list-item'
import { MembersSearchInput } from './members-search-input'
import { PrideBanner } from './pride-banner'

interface MembersListProps {
  groupId: string
  navigateToChat: (member: GroupMember) => void
  openReportModal: (member: GroupMember) => void
}

/** All members, or the results of a search. */
export const MembersList = ({ groupId, navigateToChat, openReportModal }: MembersListProps) => {
  const [{ reading$, search, readMore, stop }] = useState(() => createMembersFetcher(groupId))
  const { found, state } = useStream(reading$)
  const held = useStream(context.groupChats.selectors.membersOfGroup$(groupId)) ?? emptyGroupMembers
  const group = useStream(context.groupChats.selectors.groupDetails$(groupId))
  const currentUserId = useCurrentUserId()
  const { members, membersIds } = found ?? held
  const isSearching = state === 'searching'

  useEffect(() => stop, [stop])

  return (
    <View style={[styles.area, { paddingBottom: useKeyboard() }]}>
      {group?.isPride && <PrideBanner />}
      <View style={styles.search}>
        <MembersSearchInput onInputChange={search} isSearching={isSearching || state === 'waiting'} />
      </View>
      <View style={[styles.area, styles.list, isSearching && styles.outdated]}>
        <LongList
          key={found?.text} // creates a new list for each search, so that the results start at the top
          data={membersIds}
          extraData={members}
          keyExtractor={(userId) => userId}
          renderItem={({ item: userId }) => (
            <MembersListItem
              member={members[userId]}
              isCurrentUser={userId === currentUserId}
              navigateToChat={navigateToChat}
              openReportModal={openReportModal}
            />
          )}
          rowSize={memberRowHeight}
          onEndReached={readMore}
          onEndReachedThreshold={0.7}
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={
            found ? null : <MembersHorizontalList groupId={groupId} navigateToChat={navigateToChat} />
          }
          ListEmptyComponent={found && state === 'done' ? NoResults : null}
          ListFooterComponent={state === 'loading' ? Loading : null}
          contentContainerStyle={styles.content}
        />
        <VerticalGradient colors={fade} style={styles.fade} />
      </View>
      {state === 'failed' && <SpokenText style={styles.failure}>{strings['something-went-wrong']}</SpokenText>}
    </View>
  )
}

/** The picture for a search without results. */
const NoResults = () => (
  <Image
    source={images.leaveScreenTotems}
    accessibilityLabel={`0 ${strings.members}`}
    resizeMode="contain"
    style={styles.noResults}
  />
)

const Loading = () => <ActivityIndicator size="large" color={colors.onColor} />

/** The height of the space above the list. Rows fade out there when the user scrolls. */
const GAP = scaleSize(14)
const fade = [colors.brandGround, `${colors.brandGround}00`] as const

const styles = StyleSheet.create({
  area: { flex: 1 },
  search: { marginVertical: GAP },
  list: { marginTop: -GAP },
  fade: { height: GAP, left: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  /** The margins are negative, because the picture is transparent at its top and bottom. */
  noResults: {
    height: deviceWidth / 0.74,
    marginBottom: -0.45 * deviceWidth,
    marginTop: -0.1 * deviceWidth,
    width: deviceWidth,
  },
  failure: {
    alignSelf: 'center',
    backgroundColor: palette.daisyBush,
    borderRadius: scaleSize(18),
    bottom: bottomInset + scaleSize(24),
    color: colors.onColor,
    fontSize: scaleSize(14),
    lineHeight: scaleSize(36),
    overflow: 'hidden',
    paddingHorizontal: scaleSize(18),
    position: 'absolute',
  },
  /** When a search begins, rows can't be pressed, because the results may put another person under the finger. */
  outdated: { pointerEvents: 'none' },
  content: { paddingBottom: bottomInset + scaleSize(24), paddingTop: GAP },
})
