import type { CSSProperties } from 'react'
import { type StyleProp, StyleSheet } from 'react-native'

type Resolved = readonly [className: string, style: CSSProperties | undefined]

/** In browsers, `StyleSheet` can be called as a function. It returns CSS classes and an inline style. */
const resolve = StyleSheet as unknown as (style: StyleProp<object>) => Resolved

export const getHtmlStyle = (style: StyleProp<object>) => {
  const [className, inline] = resolve(style)
  return { className, style: inline }
}
