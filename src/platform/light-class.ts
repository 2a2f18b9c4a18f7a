import { type StyleProp, StyleSheet } from 'react-native'

const base =
  'box-sizing: border-box; display: flex; flex-direction: column; flex-shrink: 0; min-width: 0; min-height: 0'
const bare = /^(flex|opacity|zIndex)/

/** The sides that phones name and browsers don't. */
const nameOf = (property: string) =>
  property
    .replace('Horizontal', 'Inline')
    .replace('Vertical', 'Block')
    .replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)

const cssOf = (style: object) =>
  Object.entries(style).map(([property, value]) => {
    const unit = typeof value === 'number' && !bare.test(property) ? 'px' : ''
    return `${nameOf(property)}: ${value}${unit}`
  })

const names = new Map<string, string>()
let sheet: CSSStyleSheet | undefined

const addRule = (name: string, style: object) => {
  if (!sheet) {
    sheet = new CSSStyleSheet()
    document.adoptedStyleSheets.push(sheet)
  }
  sheet.insertRule(`.${name} { ${[base, ...cssOf(style)].join('; ')} }`)
}

/**
 * The one class of all elements that look the same. A browser finds the style of an element with one class much sooner
 * than of one with ten, and it has to be written only once.
 */
export const lightClass = (style: StyleProp<object>) => {
  const flat = StyleSheet.flatten(style) ?? {}
  const look = JSON.stringify(flat)
  const known = names.get(look)
  if (known) return known
  const name = `light-${names.size}`
  names.set(look, name)
  addRule(name, flat)
  return name
}
