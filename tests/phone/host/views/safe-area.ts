import type { View } from '../drawing/family'
import { insets } from '../system'

const sides = { top: 'Top', right: 'Right', bottom: 'Bottom', left: 'Left' } as const

/** Keeps clear of the bars at the phone's edges. */
export const safeArea: View = {
  layout: (props) => {
    const paddings = Object.entries(sides).flatMap(([edge, side]) => {
      if ((props.edges?.[edge] ?? 'off') === 'off') return []
      const axis = edge === 'top' || edge === 'bottom' ? 'paddingVertical' : 'paddingHorizontal'
      const own = props[`padding${side}`] ?? props[axis] ?? props.padding ?? 0
      return [[`padding${side}`, own + insets[edge as keyof typeof sides]]]
    })
    return { ...props, ...Object.fromEntries(paddings) }
  },
}
