import { MeasureMode } from 'yoga-layout'
import { toTextCss } from '../drawing/css'
import { type NativeView, nativeViews, type ShadowNode, type ViewRenderer } from '../drawing/native-view'

/** Whether the view is part of a longer text, and isn't a box. */
export const isInlineText = (name: string) => name === 'RCTVirtualText' || name === 'RCTRawText'

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

const inlineHtml = ({ family, props, children }: ShadowNode): string => {
  if (family.name === 'RCTRawText') return escaped(String(props.text ?? ''))
  return `<span data-tag="${family.tag}" style='${toTextCss(props, false)}'>${children.map(inlineHtml).join('')}</span>`
}

const paragraphHtml = ({ props, children }: ShadowNode) => {
  const lines = props.numberOfLines
    ? `display:-webkit-box;-webkit-box-orient:vertical;-webkit-line-clamp:${props.numberOfLines};overflow:hidden;`
    : ''
  const breaking = props.numberOfLines === 1 ? 'word-break:break-all;' : ''
  return `<p style='${lines}${breaking}${toTextCss(props, true)}'>${children.map(inlineHtml).join('')}</p>`
}

const ruler = document.createElement('div')
ruler.id = 'ruler'
document.body.append(ruler)

export const measureHtml = (html: string, limit: string) => {
  ruler.style.maxWidth = limit
  ruler.innerHTML = html
  const { width, height } = ruler.getBoundingClientRect()
  ruler.replaceChildren() // removes the copy for measuring, because tests would find this text twice
  return { width: Math.ceil(width * 3) / 3, height: Math.ceil(height * 3) / 3 }
}

interface Paragraph {
  html: string
  /** The measured sizes, by the available width. */
  sizes: Map<string, { width: number; height: number }>
}
const paragraphs = new WeakMap<NativeView, Paragraph>()

const measure = (family: NativeView, room: number, widthMode: MeasureMode, limit: number, heightMode: MeasureMode) => {
  const { html, sizes } = paragraphs.get(family) ?? { html: '', sizes: new Map() }
  const maximum = widthMode === MeasureMode.Undefined ? 'none' : `${room}px`
  const size = sizes.get(maximum) ?? measureHtml(html, maximum)
  sizes.set(maximum, size)
  const width = widthMode === MeasureMode.Undefined ? size.width : Math.min(size.width, room)
  const height = heightMode === MeasureMode.AtMost ? Math.min(size.height, limit) : size.height
  return {
    width: widthMode === MeasureMode.Exactly ? room : width,
    height: heightMode === MeasureMode.Exactly ? limit : height,
  }
}

/** Registers nested texts as views, so that they can be pressed. */
const register = ({ family, children }: ShadowNode, parent: NativeView) => {
  family.parent = parent
  nativeViews.set(family.tag, family)
  for (const child of children) register(child, family)
}

/** A text, including its nested texts with their own styles. */
export const textView: ViewRenderer = {
  attach: (family) => family.yoga.setMeasureFunc((...limits) => measure(family, ...limits)),
  drawInside: (node) => {
    const { family, children } = node
    for (const child of children) register(child, family)
    const html = paragraphHtml(node)
    if (paragraphs.get(family)?.html === html) return
    paragraphs.set(family, { html, sizes: new Map() })
    family.element.innerHTML = html
    family.yoga.markDirty()
  },
}
