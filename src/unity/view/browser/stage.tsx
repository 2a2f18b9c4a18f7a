import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { PopInAnimation } from '@/components/pop-in/pop-in-animation'
import { Rooms } from '@/engine/looks'
import { RoomItemEffect } from '@/engine/room-items'
import { useStream } from '@/hooks/use-stream'
import { isEngineRunning$ } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { Actor } from './actor'
import { thingPicture } from './pictures'
import { Room } from './room'
import { DEFAULT_DISTANCE, scene$ } from './scene'
import { isBehind, placeOf } from './seats'
import { Sparkles } from './sparkles'

/** What the stand-in shows: the totem, its room, and what stands around it. */
export const Stage = () => {
  const { cameraDistance, things, ...scene } = useStream(scene$)
  const isRunning = useStream(isEngineRunning$)
  const standing = [...things.values()]
  const room = standing.find(({ thing }) => thing in Rooms)
  const items = standing.filter((one) => one !== room && one.thing !== RoomItemEffect.ShinyFX)
  const draw = (one: (typeof items)[number]) => (
    <PopInAnimation key={one.thing} delay={0} style={[styles.thing, placeOf(one)]}>
      <RetryingImage source={thingPicture(one.thing)} contentFit="contain" style={styles.picture} />
    </PopInAnimation>
  )

  return (
    <View aria-hidden style={styles.stage}>
      <Room thing={room?.thing} />
      <View style={[styles.stage, aboveGround]}>
        <Animated.View style={[styles.camera, moving, { transform: [{ scale: DEFAULT_DISTANCE / cameraDistance }] }]}>
          {items.filter(({ thing }) => isBehind(thing)).map(draw)}
          {scene.character && <Actor {...scene} character={scene.character} isRunning={isRunning} />}
          {items.filter(({ thing }) => !isBehind(thing)).map(draw)}
        </Animated.View>
      </View>
      {standing.some(({ thing }) => thing === RoomItemEffect.ShinyFX) && <Sparkles isRunning={isRunning} />}
    </View>
  )
}

const moving = { transitionDuration: 500, transitionProperty: 'transform' } as const

/** Whatever comes near is cut off at the ground, where the screen goes on. */
const aboveGround: object = { clipPath: 'inset(-100% -100% 0)' }

const styles = StyleSheet.create({
  stage: StyleSheet.absoluteFill,
  /** It comes nearer to the eyes. */
  camera: { ...StyleSheet.absoluteFill, transformOrigin: '50% 42%' },
  thing: { position: 'absolute' },
  picture: { flex: 1 },
})
