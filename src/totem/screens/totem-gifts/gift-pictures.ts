export const nonTreatRewards = ['boosts', 'invites', 'superlikes'] as const
type Power = (typeof nonTreatRewards)[number]

interface Rewards extends Partial<Record<Power, number>> {
  consumables?: { id: string }[]
}

export interface GiftPicture {
  power?: Power
  treatId?: string
  /** Where it lies in the pile; the highest lies on top. */
  slot: number
  /** Moved there from its place in the pile. */
  pinned?: 'left' | 'right' | 'center'
}

const MOST = 3
const sides = ['left', 'right'] as const

/** What the pile shows of the gifts: one of each power, and treats as long as there is room. */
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
