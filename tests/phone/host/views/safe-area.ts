import type { ViewRenderer } from '../drawing/native-view'
import { systemBarInsets } from '../system'

const sides = { top: 'Top', right: 'Right', bottom: 'Bottom', left: 'Left' } as const

/** Adds padding, so that the system's bars don't cover the content. */
export const safeAreaView: ViewRenderer = {
  layout: (props) => {
    const paddings = Object.entries(sides).flatMap(([edge, side]) => {
      if ((props.edges?.[edge] ?? 'off') === 'off') return []
      const axis = edge === 'top' || edge === 'bottom' ? 'paddingVertical' : 'paddingHorizontal'
      const own = props[`padding${side}`] ?? props[axis] ?? props.padding ?? 0
      return [[`padding${side}`, own + systemBarInsets[edge as keyof typeof sides]]]
    })
    return { ...props, ...Object.fromEntries(paddings) }
  },
}
