import type { CSSProperties } from 'react'
import { type StyleProp, StyleSheet } from 'react-native'

type Resolved = readonly [className: string, style: CSSProperties | undefined]

/** In a browser the sheet gives the classes of a style. */
const resolve = StyleSheet as unknown as (style: StyleProp<object>) => Resolved

export const getHtmlStyle = (style: StyleProp<object>) => {
  const [className, inline] = resolve(style)
  return { className, style: inline }
}
