import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { UserPhoto } from '@/components/photo/user-photo'
import type { User } from '@/models/users/users-api'
import { chatAvatarSize, colors, palette, profileAvatarSize, scaleSize } from '@/resources/theme'
import { copiedLinkAnimationConfig } from './copied-link-note'
import { avatarSize } from './profile-layout'

interface ProfileAvatarProps {
  user: User
  copiedLinkProgress: SharedValue<number>
  style: ComponentProps<typeof Animated.View>['style']
}

/** Somebody's face. The small photo of cards and lists is there at once, and the sharp one comes over it. */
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
    borderRadius: scaleSize(68),
    height: avatarSize,
    marginBottom: scaleSize(48),
    overflow: 'hidden',
    width: avatarSize,
  },
  ground: { backgroundColor: palette.white2 },
  sharp: { backgroundColor: colors.transparent, position: 'absolute' },
  tint: { ...StyleSheet.absoluteFill, backgroundColor: palette.heliotrope },
})
