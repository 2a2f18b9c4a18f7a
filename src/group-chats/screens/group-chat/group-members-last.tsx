import { Pressable, StyleSheet, View } from 'react-native'
import { getGroupPicture } from '@/components/photo/group-picture'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import { GroupMemberAvatar, memberAvatarWidth } from '../../components/group-member-avatar'

interface GroupMembersLastProps {
  groupId: string
  navigationDisabled?: boolean
}

const displayMembersCount = 5
/** In points. How far each photo overlaps the previous one. */
const avatarOffset = scaleSize(18)

const openInfo = (groupId: string) => {
  const { name = '', thumbnail = '' } = context.groupChats.selectors.getGroupById(groupId) ?? {}
  Navigator.navigate(RootRoutes.GroupInfo, { groupId, name, thumbnail: getGroupPicture({ thumbnail }) })
}

/** The photos of some members, and the number of the others. */
export const GroupMembersLast = ({ groupId, navigationDisabled = false }: GroupMembersLastProps) => {
  const {
    members = {},
    membersIds = [],
    count,
  } = useStream(context.groupChats.selectors.membersOfGroup$(groupId)) ?? {}
  const faces = membersIds.flatMap((userId) => members[userId] ?? []).filter(({ thumbnail }) => thumbnail)
  const shown = faces.slice(0, displayMembersCount)
  const others = (count || membersIds.length) - shown.length

  return (
    <Pressable
      role={navigationDisabled ? undefined : 'button'}
      aria-label={strings.members}
      disabled={navigationDisabled}
      onPress={() => openInfo(groupId)}
      style={styles.row}
    >
      {shown.map((member, place) => (
        <GroupMemberAvatar key={member.userId} member={member} offsetStyle={place > 0 && styles.overlapping} />
      ))}
      {others > 0 && (
        <View style={styles.others}>
          <Text style={styles.count}>{`+${others}`}</Text>
        </View>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { alignSelf: 'center', flexDirection: 'row', minHeight: memberAvatarWidth },
  /** A border separates each photo from the photo below. */
  overlapping: {
    boxShadow: [{ color: colors.background, offsetX: 0, offsetY: 0, spreadDistance: 2 }],
    marginLeft: -avatarOffset,
  },
  others: {
    backgroundColor: palette.electricViolet,
    borderRadius: memberAvatarWidth / 2,
    height: memberAvatarWidth,
    justifyContent: 'center',
    marginLeft: scaleSize(4),
    paddingHorizontal: scaleSize(13),
  },
  count: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(14),
    lineHeight: scaleSize(17),
  },
})
