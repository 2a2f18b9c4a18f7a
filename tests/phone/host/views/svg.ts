import { toCssColor } from '../drawing/css'
import type { Anything, Props, ShadowNode, ViewRenderer } from '../drawing/native-view'

/** The SVG elements, by the names of their native views. */
export const svgElementNames: Record<string, string> = {
  RNSVGCircle: 'circle',
  RNSVGDefs: 'defs',
  RNSVGGroup: 'g',
  RNSVGLinearGradient: 'linearGradient',
  RNSVGPath: 'path',
  RNSVGRadialGradient: 'radialGradient',
  RNSVGRect: 'rect',
  RNSVGText: 'text',
  RNSVGTSpan: 'tspan',
}

/** Props that have the same name as their SVG attribute. */
const same = ['cx', 'cy', 'd', 'height', 'opacity', 'r', 'rx', 'ry', 'width', 'x', 'x1', 'x2', 'y', 'y1', 'y2']

const paint = (brush: Anything) =>
  brush == null ? 'none' : brush.type === 1 ? `url(#${brush.brushRef})` : toCssColor(brush.payload)

const attributesOf = (props: Props) => {
  const { name, matrix, gradientTransform, gradientUnits, font, propList = [] } = props
  const own: Props = Object.fromEntries(same.map((key) => [key, props[key]]))
  for (const key of ['fill', 'stroke']) if (propList.includes(key)) own[key] = paint(props[key])
  return {
    ...own,
    id: name,
    transform: matrix && `matrix(${matrix})`,
    gradientTransform: gradientTransform && `matrix(${gradientTransform})`,
    gradientUnits: gradientUnits === 1 ? 'userSpaceOnUse' : undefined,
    'stroke-width': props.strokeWidth,
    'stroke-dasharray': props.strokeDasharray,
    'stroke-dashoffset': props.strokeDashoffset,
    'font-family': font?.fontFamily,
    'font-size': font?.fontSize,
  }
}

const element = (tag: string, attributes: Props, ...inside: Node[]) => {
  const made = document.createElementNS('http://www.w3.org/2000/svg', tag)
  for (const [name, value] of Object.entries(attributes)) if (value != null) made.setAttribute(name, String(value))
  made.append(...inside)
  return made
}

/** Creates the stops of a gradient. The list alternates between offsets and colours. */
const stopsOf = (gradient: number[] = []) =>
  gradient.flatMap((offset, index) =>
    index % 2 === 0 ? [element('stop', { offset, 'stop-color': toCssColor(gradient[index + 1]) })] : [],
  )

const draw = ({ family, props, children }: ShadowNode): Node =>
  element(
    svgElementNames[family.name] ?? 'g',
    attributesOf(props),
    ...stopsOf(props.gradient),
    ...(props.content ? [new Text(props.content)] : []),
    ...children.map(draw),
  )

export const svgView: ViewRenderer = {
  drawInside: ({ family, props, children }) => {
    const { vbWidth, vbHeight, minX = 0, minY = 0 } = props
    const viewBox = vbWidth ? `${minX} ${minY} ${vbWidth} ${vbHeight}` : undefined
    family.element.replaceChildren(element('svg', { width: '100%', height: '100%', viewBox }, ...children.map(draw)))
  },
}
