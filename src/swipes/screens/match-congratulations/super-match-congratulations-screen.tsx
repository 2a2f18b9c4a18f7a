import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Animation, type AnimationMethods } from '@/components/animation/animation'
import { useParams } from '@/navigation/use-params'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { animations } from '@/resources/animations'
import { MatchScreenContent } from './match-screen-content'

/** The match screen after a superlike has led to the match. */
export const SuperMatchCongratulationsScreen = () => {
  const { matchedUser, currentUser } = useParams<'SuperMatchCongratulationsModal'>()

  return (
    <>
      <MatchScreenContent userId={matchedUser.id} matchedUser={matchedUser} currentUser={currentUser} isSuper />
      <Hearts />
    </>
  )
}

/** An animation of hearts above the whole screen. It plays once, but not with reduced motion. */
const Hearts = () => {
  const [isOver, setIsOver] = useState(useReducedMotion())
  const player = useRef<AnimationMethods>(null)

  useEffect(() => {
    const start = setTimeout(() => player.current?.play(), 500)
    return () => clearTimeout(start)
  }, [])

  if (isOver) return null
  return (
    <View aria-hidden style={styles.overScreen}>
      <Animation
        ref={player}
        source={animations.superMatchAnimation}
        resizeMode="cover"
        style={styles.hearts}
        onFinish={() => setIsOver(true)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  overScreen: { ...StyleSheet.absoluteFill, pointerEvents: 'none', top: -20 },
  hearts: { flex: 1 },
})
