import { memo, useDeferredValue } from 'react'
import { StyleSheet } from 'react-native'
import { handleLike } from '@/components/likes/handle-like'
import { getNameAndAge, UserNameAndAge } from '@/components/person/user-name-and-age'
import type { MediaType } from '@/core/enums'
import { useIsLikedByMe } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'
import { Navigator } from '@/navigation/navigator'
import { SwipesRoutes } from '@/navigation/routes'
import { Icon } from '@/platform/views/icon'
import { PlainButton, PlainView, PressArea } from '@/platform/views/plain-views'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { hitSlop, palette, scaleSize } from '@/resources/theme'
import { cardContentTop, cardTitlePosition, cardTitleStyle, levelIconSize } from '../card-layout'
import { useStatePerPerson } from '../feed/use-state-per-person'
import { Gallery } from '../gallery/gallery'
import { DoubleTapHeart } from './double-tap-heart'
import { CardInterests } from './interest-item'
import { SwipeButtons, viewProfile } from './swipe-buttons'
import { useDoubleTap } from './use-double-tap'

interface SwipeItemProps {
  user: UserDetails
  setDisplayedMediaType: (mediaType: MediaType) => void
}

/** The card of one person, which fills the screen. A double tap likes the person. */
export const SwipeItem = memo(({ user, setDisplayedMediaType }: SwipeItemProps) => {
  const isLiked = useIsLikedByMe(user.id)
  const isComplete = useDeferredValue(true, false) // renders the photo first, then the rest of the card
  const [hearts, setHearts] = useStatePerPerson(user.id, 0)
  const like = () => handleLike({ attendeeId: user.id, screen: SwipesRoutes.Swipes, thumbnailType: user.thumbnailType })
  const onPress = useDoubleTap(() => {
    if (isLiked) return
    like()
    setHearts(hearts + 1)
  })

  return (
    <PlainView style={styles.card}>
      <PressArea onPress={onPress} style={StyleSheet.absoluteFill}>
        <Gallery user={user} setDisplayedMediaType={setDisplayedMediaType} />
      </PressArea>
      {isComplete && (
        <>
          <CardInterests interests={user.interests} userId={user.id} />
          <PlainButton label={getNameAndAge(user)} onPress={() => viewProfile(user.id)} style={cardTitlePosition}>
            <UserNameAndAge user={user} style={cardTitleStyle} />
          </PlainButton>
          <SwipeButtons user={user} isLiked={isLiked} onLike={like} />
          <PlainButton
            label={strings['your-level']}
            hitSlop={hitSlop}
            onPress={() => Navigator.navigate(SwipesRoutes.LevelDescriptionModal, { user })}
            style={styles.level}
          >
            <Icon source={images.filterIcon} style={styles.levelIcon} />
          </PlainButton>
        </>
      )}
      {hearts > 0 && <DoubleTapHeart key={hearts} />}
    </PlainView>
  )
})

const styles = StyleSheet.create({
  card: { ...StyleSheet.absoluteFill, backgroundColor: palette.black },
  level: { position: 'absolute', right: scaleSize(30), top: cardContentTop },
  levelIcon: { height: levelIconSize, width: levelIconSize },
})
