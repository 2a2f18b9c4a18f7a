import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { ProfileAvatar } from '@/components/person/profile-avatar'
import { useCurrentUser, useCurrentUserId, useIsBlocked, useLoadedUser } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { useParams } from '@/navigation/use-params'
import { colors } from '@/resources/theme'
import { ProfileHeader } from '@/user/components/profile-header'
import { topContainerOffset, topContainerPadding } from './profile-layout'

/** Shows only the header and the photo, until the complete profile is rendered. */
export const InitialProfileView = () => {
  const { userId } = useParams<'Profile'>()
  const isMyProfile = userId === useCurrentUserId()
  const me = useCurrentUser().user
  const other = useLoadedUser(userId)
  const user = isMyProfile ? me : other
  const isBlocked = useIsBlocked(userId)
  const copiedLinkProgress = useSharedValue(0)

  return (
    <View style={styles.screen}>
      {user.id !== '' && !isBlocked && (
        <>
          <ProfileHeader
            attendeeId={userId}
            user={user}
            canBeReported={!isMyProfile && !isCustomerSupport(userId)}
            copiedLinkProgress={copiedLinkProgress}
          />
          <View style={styles.face}>
            <ProfileAvatar user={user} copiedLinkProgress={copiedLinkProgress} />
          </View>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1 },
  face: {
    alignItems: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
    top: topContainerOffset + topContainerPadding,
  },
})
