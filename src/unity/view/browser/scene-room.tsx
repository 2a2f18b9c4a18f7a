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

/** The picture of the totem's current room. It fades in over the default room, which the screen renders. */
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
/** In points. The parts of the mask overlap by this length. Otherwise, a line would be visible between them. */
const SEAM = 0.7

/**
 * The style of a room above a sheet with round corners. A mask cuts off the part of the room that the sheet would
 * cover. `left` and `right` are the widths outside the visible area.
 */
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
/** While the outfits tab is open, the totem's scene is larger by this factor. */
const scale = getTotemSceneScale(0, 1)
const beside = (deviceWidth - deviceWidth / scale) / 2
const amongOutfits: object = {
  ...behindHeader,
  ...aboveSheet({ left: beside, right: beside, radius: RADIUS / scale }),
}
/** The style of the room in the shop. The room has round corners there, and its left part is cut off. */
const inWindow: object = {
  ...aboveSheet({ left: totemCustomizationTabsOffset }),
  clipPath: `inset(0 0 0 ${totemCustomizationTabsOffset}px round ${RADIUS}px ${RADIUS}px 0 0)`,
  top: 0,
}

const styles = StyleSheet.create({ room: { left: 0, position: 'absolute', right: 0 } })
