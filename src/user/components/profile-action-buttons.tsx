import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native'
import { requirePhotoOrVideo } from '@/components/add-media/require-photo-or-video'
import { handleLike } from '@/components/likes/handle-like'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useIsContact, useIsLikedByMe, useIsSuperlikedByMe } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import type { UserDetails } from '@/models/people/user-details'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize, systemButtonsHeight } from '@/resources/theme'
import { handleSuperlike } from '../flow/handle-superlike'
import { isProfileVisible } from '../flow/is-profile-visible'

const screen = RootRoutes.Profile

interface RoundButtonProps {
  label: string
  icon: ImageSourcePropType
  /** Whether the user has already done this. If so, the button is disabled. */
  isDone?: boolean
  onPress: () => void
}

const RoundButton = ({ label, icon, isDone = false, onPress }: RoundButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-disabled={isDone}
    disabled={isDone}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Image
      source={isDone ? images.valentinesGradientFill : images.valentinesProfileButtonBackground}
      style={styles.background}
    />
    <Image source={icon} style={styles.icon} />
  </Pressable>
)

interface ProfileActionButtonsProps {
  attendee: Pick<UserDetails, 'id' | 'thumbnailType'>
}

/** The buttons to chat with a person, and to like the person. The user can't like contacts or the customer support. */
export const ProfileActionButtons = ({ attendee: { id: attendeeId, thumbnailType } }: ProfileActionButtonsProps) => {
  const isSupport = isCustomerSupport(attendeeId)
  const isContact = useIsContact(attendeeId)
  const isLiked = useIsLikedByMe(attendeeId)
  const isSuperliked = useIsSuperlikedByMe(attendeeId)

  const openChat = () => Navigator.navigate(RootRoutes.Chat, { userId: attendeeId, screen })
  const write = () => {
    if (isSupport) return openChat()
    // The user may first have to add a photo or video. After that, the chat opens only if this profile is visible.
    const openFromHere = () => isProfileVisible(attendeeId) && openChat()
    requirePhotoOrVideo(openFromHere, () =>
      Annals.trackEvent(AnnalsEvents.ChatWithoutMediaPressed, { attendeeId, screen }),
    )
  }

  return (
    <View style={styles.row}>
      <RoundButton label={strings.chat} icon={images.profileChat} onPress={write} />
      {!isSupport && !isContact && (
        <>
          <RoundButton
            label={strings.superlike}
            icon={images.profileSuperlike}
            isDone={isSuperliked}
            onPress={() => handleSuperlike(attendeeId)}
          />
          <RoundButton
            label={strings.like}
            icon={images.profileLike}
            isDone={isLiked}
            onPress={() => handleLike({ attendeeId, screen, thumbnailType })}
          />
        </>
      )}
    </View>
  )
}

export const buttonSize = scaleSize(73)

const styles = StyleSheet.create({
  row: {
    alignSelf: 'center',
    bottom: scaleSize(19) + systemButtonsHeight,
    flexDirection: 'row',
    gap: 2 * scaleSize(16),
    position: 'absolute',
  },
  button: { alignItems: 'center', height: buttonSize, justifyContent: 'center', width: buttonSize },
  pressed: { transform: [{ scale: 0.94 }] },
  background: { height: '100%', position: 'absolute', width: '100%' },
  icon: { height: scaleSize(60), width: scaleSize(60) },
})
