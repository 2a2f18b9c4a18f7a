import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { PhotoShade } from '@/components/photo/photo-shade'
import { UserPhoto } from '@/components/photo/user-photo'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { getMemberPhoto } from '@/group-chats/components/group-member-avatar'
import type { GroupMember } from '@/models/group-chats/group-members'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyBold,
  chatHeaderAvatarSize,
  colors,
  scaleSize,
  smallCapitalsStyle,
  textShadowStyle,
} from '@/resources/theme'

interface MembersHorizontalListItemProps {
  member?: GroupMember
  navigateToChat: (member: GroupMember) => void
}

export const memberCardWidth = scaleSize(100)
export const memberCardGap = scaleSize(10)
export const memberCardHeight = scaleSize(158)
export const memberPhotoStyle = { borderRadius: scaleSize(10), height: scaleSize(130), width: memberCardWidth }

export const MembersHorizontalListItem = memo(({ member, navigateToChat }: MembersHorizontalListItemProps) => {
  if (!member) return null
  const { name, isVerified } = member

  return (
    <PressableInScrollView
      role="button"
      aria-label={`${name}, ${strings.new}`}
      renderToHardwareTextureAndroid
      onPress={() => navigateToChat(member)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={[memberPhotoStyle, styles.photo]}>
        <UserPhoto user={getMemberPhoto(member)} size={chatHeaderAvatarSize} style={memberPhotoStyle} />
        <PhotoShade />
        <Text style={styles.label}>{strings.new}</Text>
      </View>
      <View style={styles.title}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {isVerified && <Image source={images.verifiedIcon} style={styles.verified} />}
      </View>
    </PressableInScrollView>
  )
})

const styles = StyleSheet.create({
  card: { marginRight: memberCardGap, width: memberCardWidth },
  pressed: { opacity: 0.7 },
  photo: { overflow: 'hidden' },
  label: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    bottom: scaleSize(2),
    left: scaleSize(7),
    position: 'absolute',
    ...textShadowStyle(6),
    ...smallCapitalsStyle(scaleSize(26)),
  },
  title: { alignItems: 'center', flexDirection: 'row', marginTop: scaleSize(6) },
  name: { color: colors.onColor, flexShrink: 1, fontSize: scaleSize(14), lineHeight: scaleSize(18) },
  verified: { height: scaleSize(16), marginLeft: scaleSize(5), width: scaleSize(16) },
})
