import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentProps } from 'react'
import { styleVariables } from '@/resources/theme'

type Gradient = Pick<ComponentProps<typeof LinearGradient>, 'start' | 'end' | 'style'>

const lowerLeft = { x: 0, y: 1 }
const upperRight = { x: 1, y: 0 }

/** A rainbow gradient, by default from the lower left to the upper right. */
export const PrideGradientBackground = ({ start = lowerLeft, end = upperRight, style }: Gradient) => (
  <LinearGradient
    colors={styleVariables.$rainbowGradientColor}
    locations={stops}
    start={start}
    end={end}
    style={style}
  />
)

const stops = [0, 0.175, 0.336, 0.503, 0.665, 0.826, 1] as const
