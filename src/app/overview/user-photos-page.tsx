import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { UserPhoto } from '@/components/photo/user-photo'
import { context } from '@/context'
import { useCurrentUserId, useCurrentUserThumbnailWithType } from '@/hooks'
import {
  avatarSizeNew,
  chatHeaderAvatarSize,
  profileAvatarSize,
  profileAvatarWidth,
  scaleSize,
} from '@/resources/theme'
import { DesignOverviewSection } from './design-overview-section'

const nobody = { id: '1' }
const lost = { id: '1', thumbnail: 'lost' }

/** Users' photos in the sizes of lists, chats and profiles. The first row shows the signed-in user. */
export const UserPhotosPage = () => {
  const me = { id: useCurrentUserId(), ...useCurrentUserThumbnailWithType() }
  useEffect(() => context.currentUser.actions.fetchUserMedia(), [])

  return (
    <>
      {Object.entries({ 'You, when signed in': me, 'Without a photo': nobody, 'Lost on the way': lost }).map(
        ([title, user]) => (
          <DesignOverviewSection key={title} title={title}>
            <UserPhoto user={user} width={scaleSize(38)} />
            <UserPhoto user={user} width={scaleSize(avatarSizeNew)} />
            <UserPhoto user={user} width={scaleSize(profileAvatarWidth)} size={profileAvatarSize} />
            <UserPhoto user={user} size={chatHeaderAvatarSize} style={styles.card} />
          </DesignOverviewSection>
        ),
      )}
    </>
  )
}

const styles = StyleSheet.create({ card: { borderRadius: 10, height: 150, width: 110 } })
