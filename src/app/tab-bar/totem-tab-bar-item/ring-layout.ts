import { scaleSize } from '@/resources/theme'

export const RING = scaleSize(79)
/** The ring takes more of the bar than an icon, or it would crowd those beside it. */
export const ringSlot = { flexBasis: RING + scaleSize(12), flexGrow: 0, flexShrink: 0 }

/** A place around the middle of the ring; `lift` raises it. Sizes as they are drawn. */
export const centred = (width: number, height = width, lift = 0) => ({
  height,
  left: (RING - width) / 2,
  position: 'absolute' as const,
  top: (RING - height) / 2 - lift,
  width,
})

export const circle = (diameter: number) => ({ ...centred(diameter), borderRadius: diameter / 2 })
