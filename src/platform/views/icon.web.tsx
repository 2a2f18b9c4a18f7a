import type { CSSProperties } from 'react'
import type * as native from './icon'

/**
 * The view for pictures makes three elements of each and measures them, which lists of many can't afford. Its position makes
 * the later of two lie above, as on phones.
 */
export const Icon: typeof native.Icon = ({ source, style }) => (
  <img
    src={typeof source === 'object' && 'uri' in source ? source.uri : undefined}
    alt=""
    draggable={false}
    style={{ position: 'relative', flexShrink: 0, objectFit: 'cover', ...(style as CSSProperties) }}
  />
)
