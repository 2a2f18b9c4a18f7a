import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { PopInAnimation } from '@/components/pop-in/pop-in-animation'
import { Rooms } from '@/engine/looks'
import { RoomItemEffect } from '@/engine/room-items'
import { useStream } from '@/hooks/use-stream'
import { isEngineRunning$ } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { getSceneItemStyle, isItemBehindTotem } from './item-places'
import { getSceneItemPicture } from './pictures'
import { DEFAULT_CAMERA_DISTANCE, scene$ } from './scene'
import { SceneRoom } from './scene-room'
import { SimulatedTotem } from './simulated-totem'
import { Sparkles } from './sparkles'

/** The view of the simulated 3D engine. It shows the totem, the totem's room, and the items in the room. */
export const Simulated3dEngineView = () => {
  const { cameraDistance, things, ...scene } = useStream(scene$)
  const isRunning = useStream(isEngineRunning$)
  const standing = [...things.values()]
  const room = standing.find(({ thing }) => thing in Rooms)
  const items = standing.filter((one) => one !== room && one.thing !== RoomItemEffect.ShinyFX)
  const draw = (one: (typeof items)[number]) => (
    <PopInAnimation key={one.thing} delay={0} style={[styles.thing, getSceneItemStyle(one)]}>
      <RetryingImage source={getSceneItemPicture(one.thing)} contentFit="contain" style={styles.picture} />
    </PopInAnimation>
  )

  return (
    <View aria-hidden style={styles.stage}>
      <SceneRoom thing={room?.thing} />
      <View style={[styles.stage, aboveGround]}>
        <Animated.View
          style={[styles.camera, moving, { transform: [{ scale: DEFAULT_CAMERA_DISTANCE / cameraDistance }] }]}
        >
          {items.filter(({ thing }) => isItemBehindTotem(thing)).map(draw)}
          {scene.character && <SimulatedTotem {...scene} character={scene.character} isRunning={isRunning} />}
          {items.filter(({ thing }) => !isItemBehindTotem(thing)).map(draw)}
        </Animated.View>
      </View>
      {standing.some(({ thing }) => thing === RoomItemEffect.ShinyFX) && <Sparkles isRunning={isRunning} />}
    </View>
  )
}

const moving = { transitionDuration: 500, transitionProperty: 'transform' } as const

/** Cuts off the scene at its lower edge. Otherwise, a close camera would show the totem below this edge. */
const aboveGround: object = { clipPath: 'inset(-100% -100% 0)' }

const styles = StyleSheet.create({
  stage: StyleSheet.absoluteFill,
  /** When the camera zooms in, the totem's eyes stay at the same position. */
  camera: { ...StyleSheet.absoluteFill, transformOrigin: '50% 42%' },
  thing: { position: 'absolute' },
  picture: { flex: 1 },
})
