import { Image, StyleSheet, View } from 'react-native'
import { handleLike } from '@/components/likes/handle-like'
import { UserNameAndAge } from '@/components/person/user-name-and-age'
import { useIsLikedByMe } from '@/hooks'
import { SwipesRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { deviceWidth, palette, scaleSize, screenColors } from '@/resources/theme'
import { CardInterests } from '@/swipes/components/card/interest-item'
import { SwipeButtons } from '@/swipes/components/card/swipe-buttons'
import { TotemImage } from '@/swipes/components/card/totem-image'
import { CARD_HEIGHT, cardTitlePosition, cardTitleStyle } from '@/swipes/components/card-layout'
import { FeedOverlay } from '@/swipes/components/feed-overlay'

/** Shows a large picture of a person's totem above their card. */
export const TotemModal = () => {
  const { user } = useParams<'TotemModal'>()
  const isLiked = useIsLikedByMe(user.id)
  const like = () =>
    handleLike({ attendeeId: user.id, screen: SwipesRoutes.TotemModal, thumbnailType: user.thumbnailType })

  return (
    <FeedOverlay label={strings.totem} style={styles.screen}>
      <View style={styles.disc}>
        <Image source={images.colorRing} style={styles.ring} />
        <Image source={images.pinkX} style={styles.pinkX} />
        <Image source={images.colorRing} style={styles.smallRing} />
        <Image source={images.blueX} style={styles.blueX} />
        <TotemImage totemInfo={user.totemInfo} size={DISC} />
      </View>
      <CardInterests interests={user.interests} userId={user.id} />
      <View style={cardTitlePosition}>
        <UserNameAndAge user={user} style={cardTitleStyle} />
      </View>
      <SwipeButtons isModal user={user} isLiked={isLiked} onLike={like} />
    </FeedOverlay>
  )
}

const DISC = deviceWidth - 2 * scaleSize(40)

const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    backgroundColor: screenColors.electricViolet9,
    height: CARD_HEIGHT,
    justifyContent: 'center',
    width: deviceWidth,
  },
  disc: {
    backgroundColor: palette.white2,
    borderRadius: DISC / 2,
    height: DISC,
    marginBottom: 2 * scaleSize(120),
    width: DISC,
  },
  ring: {
    height: scaleSize(75),
    position: 'absolute',
    right: -scaleSize(20),
    top: -scaleSize(115),
    width: scaleSize(75),
  },
  pinkX: {
    height: scaleSize(55),
    left: -scaleSize(20),
    position: 'absolute',
    top: -scaleSize(10),
    width: scaleSize(55),
  },
  smallRing: {
    bottom: '-5%',
    height: scaleSize(25),
    left: 0,
    position: 'absolute',
    transform: [{ rotate: '50deg' }],
    width: scaleSize(25),
  },
  blueX: { bottom: '-25%', height: scaleSize(54), left: '65%', position: 'absolute', width: scaleSize(47) },
})
