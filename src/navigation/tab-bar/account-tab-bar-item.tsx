import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { getPhotoForUser, PhotoTransformation } from '@/api/media'
import { FastPhoto } from '@/components/photo/fast-photo'
import { useCurrentUserId, useCurrentUserThumbnailWithType } from '@/hooks'
import { images } from '@/resources/images'
import { chatAvatarSize, colors, scaleSize } from '@/resources/theme'
import { BottomTabBarTabs, TabBarIcon } from './tab-bar-icon'

/** The user's own face, or an icon as long as there is none. */
export const AccountTabBarItem = ({ active }: { active: boolean }) => {
  const userId = useCurrentUserId()
  const { thumbnail, thumbnailType } = useCurrentUserThumbnailWithType()
  const photo = useMemo(
    () =>
      getPhotoForUser({
        userId,
        thumbnail,
        thumbnailType,
        transformation: PhotoTransformation.DetectFace,
        size: chatAvatarSize,
        nullIfNoThumbnail: true,
      }),
    [userId, thumbnail, thumbnailType],
  )

  if (!photo) return <TabBarIcon type={BottomTabBarTabs.Account} active={active} />
  return (
    <FastPhoto
      source={photo}
      defaultSource={images.defaultAvatar}
      contentFit="contain"
      style={[styles.photo, active && styles.active]}
    />
  )
}

const styles = StyleSheet.create({
  photo: {
    borderColor: colors.onColor,
    borderRadius: scaleSize(15),
    borderWidth: scaleSize(2),
    height: scaleSize(26),
    width: scaleSize(26),
  },
  active: { borderColor: colors.activeTab },
})
