import { useState } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { PersistentImage } from '@/components/photo/persistent-image'
import { totemCustomizationTabsOffset } from '@/components/totem-customization/vertical-tabs-layout'
import { useStream } from '@/hooks/use-stream'
import { scaleSize } from '@/resources/theme'
import { UnityViewPosition, unityViewService } from '../view/unity-view-service'
import { thingPicture } from './pictures'
import type { Thing } from './scene'

/** Covers the room that every totem has on its screens; softly, and softly it goes. */
export const Room = ({ thing }: { thing?: Thing }) => {
  const { position } = useStream(unityViewService.onGetNewCoordinates())
  const [lastThing, setLastThing] = useState(thing)
  if (thing && thing !== lastThing) setLastThing(thing)
  if (!lastThing || position === UnityViewPosition.NavBar) return null

  const place = position === UnityViewPosition.TotemScreen ? behindHeader : inWindow
  return (
    <Animated.View style={[styles.room, place, fading, { opacity: thing ? 1 : 0 }]}>
      <PersistentImage
        source={thingPicture(lastThing)}
        contentPosition="bottom"
        transition={200}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  )
}

const fading = { transitionDuration: 150, transitionProperty: 'opacity' } as const

const RADIUS = scaleSize(20)

/** On both screens it ends at a sheet with round corners. Browsers cut that out. */
const aboveSheet = (left: number): object => ({
  bottom: -RADIUS,
  maskImage: [
    'linear-gradient(#000, #000)',
    `radial-gradient(circle at 100% 100%, transparent ${RADIUS - 0.5}px, #000 ${RADIUS}px)`,
    `radial-gradient(circle at 0 100%, transparent ${RADIUS - 0.5}px, #000 ${RADIUS}px)`,
  ].join(),
  maskPosition: `top, left ${left}px bottom, right bottom`,
  maskRepeat: 'no-repeat',
  maskSize: `100% calc(100% - ${RADIUS}px), ${RADIUS}px ${RADIUS}px, ${RADIUS}px ${RADIUS}px`,
})

const behindHeader: object = { ...aboveSheet(0), top: '-40%' }
/** The shop has a window for it, and the view reaches over its left edge. */
const inWindow: object = {
  ...aboveSheet(totemCustomizationTabsOffset),
  clipPath: `inset(0 0 0 ${totemCustomizationTabsOffset}px round ${RADIUS}px ${RADIUS}px 0 0)`,
  top: 0,
}

const styles = StyleSheet.create({ room: { left: 0, position: 'absolute', right: 0 } })
