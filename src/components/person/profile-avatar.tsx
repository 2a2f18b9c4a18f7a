import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { copiedLinkAnimationConfig } from '@/components/copied-link/copied-link-note'
import { UserPhoto } from '@/components/photo/user-photo'
import type { UserDetails } from '@/models/people/user-details'
import { chatAvatarSize, colors, palette, profileAvatarSize, profileAvatarWidth, scaleSize } from '@/resources/theme'

export const avatarSize = scaleSize(profileAvatarWidth)

interface ProfileAvatarProps {
  user: Pick<UserDetails, 'id' | 'thumbnail' | 'thumbnailType'>
  copiedLinkProgress: SharedValue<number>
  style?: ComponentProps<typeof Animated.View>['style']
}

/** The photo of a profile. A small version is visible until the large version is loaded. */
export const ProfileAvatar = ({ user, copiedLinkProgress, style }: ProfileAvatarProps) => {
  const tint = useAnimatedStyle(() => ({
    opacity: withTiming(0.6 * Math.min(1, Math.max(0, copiedLinkProgress.value)), copiedLinkAnimationConfig),
  }))

  return (
    <Animated.View style={[styles.avatar, style]}>
      <UserPhoto user={user} width={avatarSize} size={chatAvatarSize} style={styles.ground} />
      {user.thumbnail && <UserPhoto user={user} width={avatarSize} size={profileAvatarSize} style={styles.sharp} />}
      <Animated.View style={[styles.tint, tint]} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  avatar: {
    borderRadius: avatarSize / 2,
    height: avatarSize,
    overflow: 'hidden',
    width: avatarSize,
  },
  ground: { backgroundColor: palette.white2 },
  sharp: { backgroundColor: colors.transparent, position: 'absolute' },
  tint: { ...StyleSheet.absoluteFill, backgroundColor: palette.heliotrope },
})
