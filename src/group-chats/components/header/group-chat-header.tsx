import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { headerHeightWithPadding, headerPaddingTop } from '@/chat/components/header-sizes'
import { getGroupPicture } from '@/components/photo/group-picture'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { formatTimeLeft } from '@/core/utilities/duration'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import type { RouteParams } from '@/navigation/route-params'
import { ContactRoutes, RootRoutes } from '@/navigation/routes'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { brandFontFamilyBold, colors, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { GroupChatHeaderRight } from './group-chat-header-right'
import { GroupChatMembersCount } from './group-chat-members-count'
import { HeaderChip } from './header-chip'

interface GroupChatHeaderProps {
  /** The route's params. They can contain the name and picture of a group that isn't loaded yet. */
  params: Readonly<RouteParams['GroupInfo']>
  /** Called when the user presses the back button. By default, opens the list of chats. */
  onBackPress?: () => void
  disableHeaderPress?: boolean
  /** Opens the sheet to leave or mute the group. Without this function, members see a mute button instead. */
  openLeaveMuteModal?: () => void
}

const openContacts = () => Navigator.navigate(ContactRoutes.Contacts)

/** The header of a group's screens. In the chat, a press on the header opens the list of members. */
export const GroupChatHeader = memo((props: GroupChatHeaderProps) => {
  const { params, onBackPress = openContacts, disableHeaderPress = false, openLeaveMuteModal } = props
  const { groupId, name, thumbnail } = params
  const group = useStream(context.groupChats.selectors.groupDetails$(groupId))
  const isAvailableToJoin = group?.isAvailableToJoin === true
  const { expirationAt } = group?.meta ?? {}
  const title = name || group?.name || ''

  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <HeaderBackButton onPress={onBackPress} tintColor={colors.onColor} />
        <Pressable
          role="button"
          aria-label={title}
          disabled={disableHeaderPress || isAvailableToJoin}
          onPress={() => Navigator.navigate(RootRoutes.GroupInfo, params)}
          style={styles.group}
        >
          <RetryingImage
            source={thumbnail ?? getGroupPicture({ thumbnail: group?.thumbnail ?? '' })}
            contentFit="contain"
            style={styles.picture}
          />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {title}
            </Text>
            <View style={styles.chips}>
              <GroupChatMembersCount groupId={groupId} />
              {!isAvailableToJoin && expirationAt && <HeaderChip text={formatTimeLeft(expirationAt)} />}
            </View>
          </View>
        </Pressable>
        {!isAvailableToJoin && <GroupChatHeaderRight groupId={groupId} openLeaveMuteModal={openLeaveMuteModal} />}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  header: {
    backgroundColor: colors.brandGround,
    borderBottomLeftRadius: scaleSize(12),
    borderBottomRightRadius: scaleSize(12),
    boxShadow: [{ blurRadius: 10, color: colors.shadow, offsetX: 0, offsetY: 2 }],
    height: headerHeightWithPadding,
    justifyContent: 'flex-end',
    paddingTop: headerPaddingTop,
  },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    marginBottom: scaleSizeByHeight(15),
    paddingLeft: scaleSize(16),
    paddingRight: scaleSize(25),
  },
  group: { flex: 1, flexDirection: 'row', marginHorizontal: scaleSize(12), alignItems: 'center', gap: scaleSize(8) },
  picture: { height: scaleSize(53), width: scaleSize(60) },
  texts: { flex: 1, gap: scaleSize(3) },
  name: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(20), lineHeight: scaleSize(24) },
  /** Reserves space for the small labels until their data is loaded. */
  chips: { flexDirection: 'row', gap: scaleSize(5), minHeight: scaleSize(16) },
})
