import { scaleSize } from '@/resources/theme'

export const TOTEM_RING_SIZE = scaleSize(79)
/** The ring takes more of the bar than an icon, or it would crowd those beside it. */
export const totemTabItemStyle = { flexBasis: TOTEM_RING_SIZE + scaleSize(12), flexGrow: 0, flexShrink: 0 }

/** A place around the middle of the ring; `lift` raises it. Sizes as they are drawn. */
export const getCentredStyle = (width: number, height = width, lift = 0) => ({
  height,
  left: (TOTEM_RING_SIZE - width) / 2,
  position: 'absolute' as const,
  top: (TOTEM_RING_SIZE - height) / 2 - lift,
  width,
})

export const getCircleStyle = (diameter: number) => ({ ...getCentredStyle(diameter), borderRadius: diameter / 2 })
