import { BlurView } from 'expo-blur'
import type { ReactNode } from 'react'
import { Platform, StyleSheet } from 'react-native'
import { UserPhoto } from '@/components/photo/user-photo'
import type { UserDetails } from '@/models/people/user-details'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes, SwipesRoutes } from '@/navigation/routes'
import { Icon } from '@/platform/views/icon'
import { PlainButton, PlainView } from '@/platform/views/plain-views'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { chatAvatarSize, colors, palette, scaleSize } from '@/resources/theme'
import { cardButtonSize, cardButtonsPosition } from '../card-layout'
import { TotemImage } from './totem-image'

interface RoundButtonProps {
  label: string
  disabled?: boolean
  onPress: () => void
  children: ReactNode
}

const RoundButton = ({ label, disabled, onPress, children }: RoundButtonProps) => (
  <PlainButton
    label={label}
    isDisabled={disabled}
    onPress={onPress}
    style={styles.button}
    pressedStyle={styles.pressed}
  >
    {glass}
    {children}
  </PlainButton>
)

interface SwipeButtonsProps {
  user: UserDetails
  /** Whether the buttons are on the screen with the person's totem. The totem button closes that screen. */
  isModal?: boolean
  isLiked: boolean
  onLike: () => void
}

/** The buttons of a card. They open the person's profile, show the person's totem, and like the person. */
export const SwipeButtons = ({ user, isModal = false, isLiked, onLike }: SwipeButtonsProps) => (
  <PlainView style={cardButtonsPosition}>
    <RoundButton label={strings.profile} onPress={() => viewProfile(user.id)}>
      <UserPhoto user={user} size={chatAvatarSize} width={cardButtonSize} style={styles.face} />
    </RoundButton>
    {user.totemInfo?.totemId ? (
      <RoundButton
        label={isModal ? strings.back : strings.totem}
        onPress={() => (isModal ? Navigator.pop() : Navigator.navigate(SwipesRoutes.TotemModal, { user }))}
      >
        {isModal ? (
          <Icon source={images.backArrow} style={styles.arrow} />
        ) : (
          <TotemImage totemInfo={user.totemInfo} size={cardButtonSize} />
        )}
      </RoundButton>
    ) : null}
    <RoundButton label={strings.like} disabled={isLiked} onPress={onLike}>
      {isLiked && <Icon source={images.valentinesGradientFill} style={styles.fill} />}
      <Icon source={images.profileLike} style={styles.heart} />
    </RoundButton>
  </PlainView>
)

export const viewProfile = (userId: string) => {
  if (userId) Navigator.navigate(RootRoutes.Profile, { userId, previousScreen: SwipesRoutes.Swipes })
}

const styles = StyleSheet.create({
  glass: { ...StyleSheet.absoluteFill, borderRadius: cardButtonSize / 2, overflow: 'hidden' },
  button: {
    alignItems: 'center',
    backgroundColor: palette.white2,
    borderRadius: cardButtonSize / 2,
    height: cardButtonSize,
    justifyContent: 'center',
    marginBottom: scaleSize(25),
    width: cardButtonSize,
  },
  pressed: { transform: [{ scale: 0.94 }] },
  face: { backgroundColor: colors.transparent },
  arrow: { height: scaleSize(20), width: scaleSize(13) },
  fill: {
    borderRadius: cardButtonSize / 2,
    height: cardButtonSize,
    left: 0,
    position: 'absolute',
    top: 0,
    width: cardButtonSize,
  },
  heart: { height: scaleSize(50), width: scaleSize(50) },
})

/** Blurs the photo behind a button, only on iPhones. */
const glass = Platform.OS === 'ios' && <BlurView tint="light" intensity={2} style={styles.glass} />
