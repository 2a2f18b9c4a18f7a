import { scaleSize } from '@/resources/theme'

export const TOTEM_RING_SIZE = scaleSize(79)
/** Makes the totem's button in the tab bar wider than its ring, so that the ring doesn't touch the icons next to it. */
export const totemTabItemStyle = { flexBasis: TOTEM_RING_SIZE + scaleSize(12), flexGrow: 0, flexShrink: 0 }

/**
 * Returns the style that centres an element in the ring. `lift` moves the element up. All sizes have to be scaled
 * already.
 */
export const getCentredStyle = (width: number, height = width, lift = 0) => ({
  height,
  left: (TOTEM_RING_SIZE - width) / 2,
  position: 'absolute' as const,
  top: (TOTEM_RING_SIZE - height) / 2 - lift,
  width,
})

export const getCircleStyle = (diameter: number) => ({ ...getCentredStyle(diameter), borderRadius: diameter / 2 })
