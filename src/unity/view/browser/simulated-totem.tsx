import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { getTotemPicture } from './pictures'
import type { Scene, TotemAppearance } from './scene'
import { moodMotions, totemMotions } from './totem-motions'

interface ActorProps extends Pick<Scene, 'mood' | 'reaction' | 'gesture'> {
  character: TotemAppearance
  isRunning: boolean
}

/**
 * The animated picture of the totem. Its face shows the reaction or the mood. Eyes or a skin that the user has chosen
 * replace this face.
 */
export const SimulatedTotem = ({ character, mood, reaction, gesture, isRunning }: ActorProps) => {
  const isCalm = useReducedMotion()
  const act = totemMotions[reaction ?? gesture ?? '']
  const makesFaces = character.eyes === 'Default' && character.skin === 'Default'
  const face = makesFaces ? (act ?? moodMotions[mood]).face : undefined
  const animationPlayState = isRunning ? 'running' : 'paused'

  return (
    <Animated.View
      testID={`totem ${reaction ?? gesture ?? mood}`}
      style={[styles.body, act && !isCalm && { ...act.animation, animationPlayState }]}
    >
      <Animated.View style={[styles.breath, !isCalm && { ...moodMotions[mood].animation, animationPlayState }]}>
        <RetryingImage
          source={getTotemPicture(character, face)}
          contentFit="contain"
          contentPosition="bottom"
          style={styles.picture}
        />
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  body: { bottom: 0, height: '88%', left: 0, position: 'absolute', right: 0, transformOrigin: 'bottom' },
  breath: { flex: 1, transformOrigin: 'bottom' },
  picture: { flex: 1 },
})
