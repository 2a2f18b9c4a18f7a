import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { palette } from '@/resources/theme'

/** The stars around a totem that is very happy. */
export const Sparkles = ({ isRunning }: { isRunning: boolean }) => {
  const isCalm = useReducedMotion()
  return sparkles.map(([left, top], index) => (
    <Animated.View
      key={left}
      style={[
        styles.sparkle,
        star,
        { left, top },
        !isCalm && { ...twinkling, animationDelay: index * 450, animationPlayState: isRunning ? 'running' : 'paused' },
      ]}
    />
  ))
}

const sparkles = [
  ['22%', '22%'],
  ['68%', '8%'],
  ['74%', '58%'],
  ['16%', '64%'],
  ['44%', '0%'],
] as const

const gone = { opacity: 0, transform: [{ scale: 0.2 }, { rotate: '40deg' }] } as const
const twinkling = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.2 }, { rotate: '-40deg' }] },
    '30%': { opacity: 1, transform: [{ scale: 1 }, { rotate: '0deg' }] },
    '60%': gone,
    to: gone,
  },
  animationDuration: 2250,
  animationFillMode: 'backwards',
  animationIterationCount: 'infinite',
} as const

const star: object = { clipPath: 'polygon(50% 0, 60% 40%, 100% 50%, 60% 60%, 50% 100%, 40% 60%, 0 50%, 40% 40%)' }

const styles = StyleSheet.create({
  sparkle: { aspectRatio: 1, backgroundColor: palette.lemon, position: 'absolute', width: '14%' },
})
