import { getServerDate } from '@/core/server-time'
import { SECOND } from '@/core/utilities/duration'
import {
  createTotemClones,
  getRandomTreatStyles,
  type SkinClone,
  type TotemSkins,
  TreatCell,
  type TreatStyles,
} from './random-places'

/** An eaten treat that has an effect now. The screen shows the treat's picture, or copies of the totem. */
export interface AppliedTreat {
  key: number
  id: string
  name: string
  image: string
  cell: TreatCell
  styles?: TreatStyles
  skinClones?: SkinClone[]
}

interface Scene extends TotemSkins {
  /** The treats that the totem has eaten, each with the time when its effect ends. */
  activities: { id: string; expiration: string }[]
  consumablesConfig: Partial<Record<string, { name: string; image: string }>>
}

const MOST_OF_A_KIND = 3
const CloneTreatsIds = ['your-clone', 'your-super-clone']

const isRunning = ({ expiration }: { expiration: string }) => Date.parse(expiration) - getServerDate() >= SECOND

let lastKey = 0

const standAt = (id: string, cell: TreatCell, shown: AppliedTreat[], wardrobe: TotemSkins) =>
  CloneTreatsIds.includes(id)
    ? { skinClones: createTotemClones(id, cell, wardrobe) }
    : {
        styles: getRandomTreatStyles(
          id,
          cell,
          shown.flatMap(({ styles }) => styles ?? []),
        ),
      }

const count = (treats: { id: string }[], id: string) => treats.filter((treat) => treat.id === id).length

/** Returns the treats to show, up to three of a kind. Treats that are already visible keep their positions. */
export const updateAppliedTreats = (
  applied: AppliedTreat[],
  { activities, consumablesConfig, ...wardrobe }: Scene,
): AppliedTreat[] => {
  const running = activities.filter(isRunning)
  const shown = applied.filter(({ id }, index) => count(applied.slice(index), id) <= count(running, id))

  for (const { id } of running) {
    const treat = consumablesConfig[id]
    if (!treat || count(shown, id) >= Math.min(count(running, id), MOST_OF_A_KIND)) continue
    const onLeft = shown.filter(({ cell }) => cell === TreatCell.Left).length
    const cell = 2 * onLeft > shown.length ? TreatCell.Right : TreatCell.Left
    shown.push({
      key: ++lastKey,
      id,
      name: treat.name,
      image: treat.image,
      cell,
      ...standAt(id, cell, shown, wardrobe),
    })
  }
  const isSame = shown.length === applied.length && shown.every((treat, index) => treat === applied[index])
  return isSame ? applied : shown
}
