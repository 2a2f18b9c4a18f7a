export const nonTreatRewards = ['boosts', 'invites', 'superlikes'] as const
type Power = (typeof nonTreatRewards)[number]

interface Rewards extends Partial<Record<Power, number>> {
  consumables?: { id: string }[]
}

export interface GiftPicture {
  power?: Power
  treatId?: string
  /** The number of the picture in the pile of gifts, from 0 to 2. */
  slot: number
  /** Where to show the picture instead of its usual position in the pile. */
  pinned?: 'left' | 'right' | 'center'
}

const MOST = 3
const sides = ['left', 'right'] as const

/** Returns up to three pictures. Boosts, invites and superlikes get one picture each. Treats get the others. */
export const getGiftPictures = ({ consumables = [], ...granted }: Rewards): GiftPicture[] => {
  const received = nonTreatRewards.filter((power) => (granted[power] ?? 0) > 0)
  const treats = consumables.slice(0, MOST - received.length)
  const kinds = received.length + (consumables.length > 0 ? 1 : 0)
  const count = received.length + treats.length

  return [...received.map((power) => ({ power })), ...treats.map(({ id }) => ({ treatId: id }))].map((gift, slot) => {
    const isPinned = kinds === 2 ? 'power' in gift : kinds === 1 && count === 2
    return { ...gift, slot, pinned: count === 1 ? 'center' : isPinned ? sides[slot] : undefined }
  })
}
