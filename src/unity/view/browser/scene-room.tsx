import { useState } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { getTotemSceneScale } from '@/components/totem-customization/scene-scale'
import { totemCustomizationTabsOffset } from '@/components/totem-customization/vertical-tabs-layout'
import { useStream } from '@/hooks/use-stream'
import { deviceWidth, scaleSize } from '@/resources/theme'
import { unityTotemScreenAnimationController } from '../scene-motion'
import { UnityViewPosition, unityViewService } from '../unity-view-service'
import { getSceneItemPicture } from './pictures'
import type { SceneItem } from './scene'

/** Covers the room that every totem has on its screens; softly, and softly it goes. */
export const SceneRoom = ({ thing }: { thing?: SceneItem }) => {
  const { position } = useStream(unityViewService.onGetNewCoordinates())
  const { isTotemCustomizationOutfitsActive: isOutfits } = useStream(
    unityTotemScreenAnimationController.onGetAnimatedProps(),
  )
  const [lastThing, setLastThing] = useState(thing)
  if (thing && thing !== lastThing) setLastThing(thing)
  if (!lastThing || position === UnityViewPosition.NavBar) return null

  const onTotemScreen = isOutfits ? amongOutfits : behindHeader
  const place = position === UnityViewPosition.TotemScreen ? onTotemScreen : inWindow
  return (
    <Animated.View style={[styles.room, place, fading, { opacity: thing ? 1 : 0 }]}>
      <RetryingImage
        source={getSceneItemPicture(lastThing)}
        contentPosition="bottom"
        transition={200}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  )
}

const fading = { transitionDuration: 150, transitionProperty: 'opacity' } as const

const RADIUS = scaleSize(20)
/** The parts of a mask overlap a little, or a line would shine through. */
const SEAM = 0.7

/** On both screens it ends at a sheet with round corners. Browsers cut that out. What lies beside the screen is left out. */
const aboveSheet = ({ left = 0, right = 0, radius = RADIUS }): object => ({
  bottom: -radius,
  maskImage: [
    'linear-gradient(#000, #000)',
    `radial-gradient(circle at 100% 100%, transparent ${radius - 0.5}px, #000 ${radius}px)`,
    `radial-gradient(circle at 0 100%, transparent ${radius - 0.5}px, #000 ${radius}px)`,
  ].join(),
  maskPosition: `top, left ${left - SEAM}px bottom 0, right ${right - SEAM}px bottom 0`,
  maskRepeat: 'no-repeat',
  maskSize: `100% calc(100% - ${radius - SEAM}px), ${radius + SEAM}px ${radius}px, ${radius + SEAM}px ${radius}px`,
})

const behindHeader: object = { ...aboveSheet({}), top: '-40%' }
/** There the whole scene is larger than the screen. */
const scale = getTotemSceneScale(0, 1)
const beside = (deviceWidth - deviceWidth / scale) / 2
const amongOutfits: object = {
  ...behindHeader,
  ...aboveSheet({ left: beside, right: beside, radius: RADIUS / scale }),
}
/** The shop has a window for it, and the view reaches over its left edge. */
const inWindow: object = {
  ...aboveSheet({ left: totemCustomizationTabsOffset }),
  clipPath: `inset(0 0 0 ${totemCustomizationTabsOffset}px round ${RADIUS}px ${RADIUS}px 0 0)`,
  top: 0,
}

const styles = StyleSheet.create({ room: { left: 0, position: 'absolute', right: 0 } })
