import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { moods, motions } from './motions'
import { characterPicture } from './pictures'
import type { Character, Scene } from './scene'

interface ActorProps extends Pick<Scene, 'mood' | 'reaction' | 'gesture'> {
  character: Character
  isRunning: boolean
}

/** The totem's picture, alive. It makes a face with eyes that it could wear, unless it wears others. */
export const Actor = ({ character, mood, reaction, gesture, isRunning }: ActorProps) => {
  const isCalm = useReducedMotion()
  const act = motions[reaction ?? gesture ?? '']
  const makesFaces = character.eyes === 'Default' && character.skin === 'Default'
  const face = makesFaces ? (act ?? moods[mood]).face : undefined
  const animationPlayState = isRunning ? 'running' : 'paused'

  return (
    <Animated.View
      testID={`totem ${reaction ?? gesture ?? mood}`}
      style={[styles.body, act && !isCalm && { ...act.animation, animationPlayState }]}
    >
      <Animated.View style={[styles.breath, !isCalm && { ...moods[mood].animation, animationPlayState }]}>
        <RetryingImage
          source={characterPicture(character, face)}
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
