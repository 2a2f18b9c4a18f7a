import type { CSSProperties } from 'react'
import type * as native from './icon'

/**
 * Renders a plain `img` element. The usual image component creates three elements and measures them, which is too slow
 * for long lists.
 */
export const Icon: typeof native.Icon = ({ source, style }) => (
  <img
    src={typeof source === 'object' && 'uri' in source ? source.uri : undefined}
    alt=""
    draggable={false}
    style={{ position: 'relative', flexShrink: 0, objectFit: 'cover', ...(style as CSSProperties) }}
  />
)
