import { StyleSheet } from 'react-native'
import { UserPhoto } from '@/components/photo/user-photo'
import { useCurrentUserId, useCurrentUserThumbnailWithType } from '@/hooks'
import { chatAvatarSize, colors, scaleSize } from '@/resources/theme'
import { BottomTabBarTabs, TabBarIcon } from './tab-bar-icon'

export const AccountTabBarItem = ({ active }: { active: boolean }) => {
  const userId = useCurrentUserId()
  const { thumbnail, thumbnailType } = useCurrentUserThumbnailWithType()

  if (!thumbnail) return <TabBarIcon type={BottomTabBarTabs.Account} active={active} />
  return (
    <UserPhoto
      user={{ id: userId, thumbnail, thumbnailType }}
      width={scaleSize(26)}
      size={chatAvatarSize}
      style={[styles.photo, active && styles.active]}
    />
  )
}

const styles = StyleSheet.create({
  photo: { borderColor: colors.onColor, borderWidth: scaleSize(2) },
  active: { borderColor: colors.activeTab },
})
