import { memo, useMemo } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { avatarAdapter } from '@/api/group-chat'
import { getMediaSource } from '@/api/media'
import { PersonPhoto } from '@/components/photo/person-photo'
import { UserPhoto } from '@/components/photo/user-photo'
import { MediaType } from '@/core/enums'
import type { GroupMember } from '@/models/group-chats/group-members'
import { images } from '@/resources/images'
import { colors, scaleSize } from '@/resources/theme'

interface GroupMemberAvatarProps {
  member: GroupMember
  width?: number
  offsetStyle?: StyleProp<ViewStyle>
}

export const memberAvatarWidth = scaleSize(38)

/** Converts a member to the `user` prop of `UserPhoto`. */
export const getMemberPhoto = ({ userId, thumbnail }: GroupMember) => ({
  id: userId,
  thumbnail: thumbnail?.baseName,
  thumbnailType: thumbnail?.mediaType?.startsWith('image') ? MediaType.Photo : MediaType.Video,
})

export const GroupMemberAvatar = memo(({ member, width = memberAvatarWidth, offsetStyle }: GroupMemberAvatarProps) => {
  const address = avatarAdapter(member.picture)
  const source = useMemo(() => address && getMediaSource(address), [address])
  const circle = { borderRadius: width / 2, height: width, width }

  return (
    <View style={[styles.avatar, circle, offsetStyle]}>
      {source ? (
        <PersonPhoto source={source} defaultSource={images.defaultAvatarRound} userId={member.userId} style={circle} />
      ) : (
        <UserPhoto user={getMemberPhoto(member)} width={width} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({ avatar: { backgroundColor: colors.photoGround, overflow: 'hidden' } })
