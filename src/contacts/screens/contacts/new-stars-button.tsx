import { useEffect } from 'react'
import { Image, StyleSheet } from 'react-native'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useIsScreenFocused, useNewStarsTimer } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSizeByHeight } from '@/resources/theme'

/** Opens today's suggested people. Hidden when their time is over, or when the user has messages with all of them. */
export const NewStarsButton = () => {
  const { isExpired } = useNewStarsTimer({ needTimeSubscription: false })
  const isSeen = useIsScreenFocused() && !isExpired

  useEffect(() => {
    if (isSeen) Annals.trackEvent(AnnalsEvents.NewStarsBadgeView)
  }, [isSeen])

  if (isExpired) return null
  return (
    <PressableInScrollView
      role="button"
      aria-label={strings['todays-stars']}
      onPress={() => Navigator.navigate(RootRoutes.NewStars)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Image source={images.newStarsIcon} resizeMode="contain" style={styles.picture} />
    </PressableInScrollView>
  )
}

const styles = StyleSheet.create({
  button: { bottom: -scaleSizeByHeight(9), position: 'absolute', right: 0, zIndex: 1 },
  pressed: { opacity: 0.7 },
  picture: { height: scaleSizeByHeight(68), width: scaleSizeByHeight(68) },
})
