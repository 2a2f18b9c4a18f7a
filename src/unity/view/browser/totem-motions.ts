import { Gestures, OverrideReactions, Reactions } from '@/engine/messages'
import type { TotemAppearance } from './scene'

interface Pose {
  /** The movement to the right (`x`) and upwards (`y`), in percent of the picture's size. */
  x?: number
  y?: number
  /** The rotation to the right, in degrees. */
  lean?: number
  /** The scale factors of the width and the height. */
  wide?: number
  high?: number
}

type Face = TotemAppearance['eyes']

const transformOf = ({ x = 0, y = 0, lean = 0, wide = 1, high = 1 }: Pose) => ({
  transform: [
    { translateX: `${x}%` },
    { translateY: `${-y}%` },
    { rotate: `${lean}deg` },
    { scaleX: wide },
    { scaleY: high },
  ] as const,
})

/**
 * Returns an animation that shows all poses, and then the first pose again. Repeats it `rounds` times. `duration` is
 * the time of one round, in ms.
 */
const motion = (duration: number, rounds: number, poses: Pose[], face?: Face) => ({
  face,
  time: duration * rounds,
  animation: {
    animationName: Object.fromEntries(
      [...poses, poses[0] ?? {}].map((pose, index) => [`${(100 * index) / poses.length}%`, transformOf(pose)]),
    ),
    animationDuration: duration,
    animationIterationCount: Number.isFinite(rounds) ? rounds : ('infinite' as const),
    animationTimingFunction: 'ease-in-out' as const,
  },
})

const still: Pose = {}
const crouched: Pose = { wide: 1.07, high: 0.9 }
const sunk: Pose = { wide: 1.08, high: 0.84 }
const dance = (duration: number, rounds: number, poses: Pose[]) => motion(duration, rounds, poses, 'SmilesHappy')

/** The animations for the totem's reactions and gestures in browsers. They move a picture of the totem. */
export const totemMotions: Partial<Record<string, ReturnType<typeof motion>>> = {
  [Reactions.MoodRaised]: dance(700, 2, [still, crouched, { y: 12, wide: 0.95, high: 1.06 }, crouched]),
  [Reactions.DancingHiphop1]: dance(1000, 6, [
    still,
    { x: -6, lean: -7, ...crouched },
    still,
    { x: 6, lean: 7, ...crouched },
  ]),
  [Reactions.DancingHiphop2]: dance(1200, 5, [still, { x: -9 }, { x: -9, ...crouched }, still, { x: 9 }, crouched]),
  [Reactions.DancingMaraschinoStep]: dance(1400, 4, [
    still,
    { x: -7, y: 4, lean: 8 },
    { x: -14 },
    { x: -7, y: 4, lean: -8 },
  ]),
  [Reactions.DancingChicken]: dance(600, 9, [
    still,
    { lean: -5, wide: 1.12, high: 0.93 },
    still,
    { lean: 5, wide: 1.12, high: 0.93 },
  ]),
  [Reactions.DancingTwist]: dance(1100, 5, [
    { x: 4, lean: -9 },
    { x: -4, lean: 9, high: 0.92 },
    { x: 4, lean: -9, high: 0.8 },
    { x: -4, lean: 9, high: 0.92 },
  ]),
  [Reactions.DancingYmca]: dance(1800, 3, [
    still,
    { y: 9, high: 1.1 },
    { lean: -14 },
    { y: 9, high: 1.1 },
    { lean: 14 },
  ]),
  [Reactions.Defeated]: motion(3600, 1, [still, sunk, { ...sunk, lean: -3 }, sunk], 'SmilesSad'),
  [Reactions.Boredom]: motion(3600, 1, [still, { lean: -6 }, { lean: -6, high: 0.97 }, { lean: 5 }], 'SmilesNah'),
  [Reactions.Sadness]: motion(3600, 1, [still, { lean: 4, high: 0.92 }, { x: 2, lean: 4, high: 0.9 }], 'SmilesSad'),
  [OverrideReactions.ListenToMusic]: dance(900, 4, [{ lean: -4 }, { high: 0.96 }, { lean: 4 }, { high: 0.96 }]),
  [OverrideReactions.Jumping]: dance(600, 4, [crouched, { y: 16, high: 1.06 }]),
  [OverrideReactions.Kiss]: dance(1600, 1, [still, { wide: 1.14, high: 1.14 }]),
  [Gestures.Waving]: dance(800, Number.POSITIVE_INFINITY, [{ lean: -9 }, { y: 3 }, { lean: 9 }, { y: 3 }]),
}

const always = (duration: number, poses: Pose[], face?: Face) => motion(duration, Number.POSITIVE_INFINITY, poses, face)

/** The totem's constant movement in each mood, such as breathing. */
export const moodMotions = {
  Sad: always(5000, [{ high: 0.93 }, { wide: 1.01, high: 0.9 }], 'SmilesSad'),
  Normal: always(3200, [still, { wide: 1.008, high: 1.025 }]),
  Happy: always(2000, [{ lean: -1 }, { high: 1.03 }, { lean: 1 }, { high: 1.03 }]),
}
