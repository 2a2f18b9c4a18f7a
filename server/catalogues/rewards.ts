import { DailyRewardBenefitType, DailyRewardStatus } from '@/core/enums'

export interface DailyRewardBenefit {
  type: DailyRewardBenefitType
  count: number
  itemKey?: string
}

interface Gift {
  name: string
  /** The large text on the reward's card. A line has space for five letters. */
  description: string
  image: string
  benefit: DailyRewardBenefit
}

const { Boosts, Coin, Consumable, Invite, Leaves, Outfit, Superlike } = DailyRewardBenefitType

const coins = (count: number): Gift => {
  return { name: `${count} coins`, description: 'CASH', image: picture('coins'), benefit: { type: Coin, count } }
}
const leaves = (count: number): Gift => {
  return { name: `${count} leaves`, description: 'LEAF', image: picture('leaves'), benefit: { type: Leaves, count } }
}
const power = (type: DailyRewardBenefitType, count: number, name: string, description: string): Gift => {
  return { name, description, image: picture(type), benefit: { type, count } }
}
const treat = (itemKey: string, name: string, description: string): Gift => {
  const image = `/images/consumables/tovra/${itemKey}.png`
  return { name, description, image, benefit: { type: Consumable, count: 1, itemKey } }
}
const item = (type: string, itemId: string, name: string, description: string): Gift => {
  return {
    name,
    description,
    image: `outfit:${itemId}`,
    benefit: { type: Outfit, count: 1, itemKey: `${type}:${itemId}` },
  }
}
const skin = (ending: string, name: string, description: string): Gift => {
  return {
    name,
    description,
    image: `totemSkin:${ending}`,
    benefit: { type: Outfit, count: 1, itemKey: `skin:${ending}` },
  }
}
const picture = (name: string) => `/images/rewards/${name}.png`

/** The daily rewards of four weeks. Each week ends with a special one. */
const calendar: readonly Gift[] = [
  coins(10),
  treat('noodles', 'Noodles', 'SLURP'),
  leaves(20),
  power(Invite, 1, '1 invite', 'HELLO'),
  treat('crayons', 'Crayons', 'DRAW'),
  coins(20),
  item('eye', 'eyes-crush', 'Crush eyes', 'HEART EYES'),

  treat('pancakes', 'Pancakes', 'YUM'),
  leaves(30),
  power(Superlike, 1, '1 superlike', 'SUPER LIKE'),
  treat('smartphone', 'Smartphone', 'RING'),
  coins(25),
  treat('rubiks-cube', "Rubik's Cube", 'TWIST'),
  skin('bubbly', 'Bubbly skin', 'POP'),

  leaves(40),
  power(Invite, 2, '2 invites', 'HELLO'),
  treat('bubble-tea', 'Bubble Tea', 'SIP'),
  coins(30),
  treat('skateboard', 'Skateboard', 'ROLL'),
  leaves(50),
  power(Boosts, 1, '1 boost', 'GO GO GO'),

  treat('space-ramen', 'Space Ramen', 'LIFT OFF'),
  coins(40),
  power(Superlike, 2, '2 superlikes', 'SUPER LIKE'),
  leaves(60),
  treat('vr-glasses', 'VR Glasses', 'WOW'),
  coins(50),
  skin('mirrorballed', 'Mirrorballed skin', 'SHINE'),
]

export const dailyRewardCount = calendar.length

export interface DailyReward {
  id: string
  day: number
  name: string
  description: string
  image: string
  status: DailyRewardStatus
  alwaysVisible?: true
  benefits: DailyRewardBenefit[]
}

/** Returns the rewards of all days, from day 1. `taken` contains the ids of the rewards that the user has taken. */
export const getDailyRewards = (today: number, taken: ReadonlySet<string>): DailyReward[] =>
  calendar.map(({ benefit, ...gift }, index) => {
    const day = index + 1
    const id = `daily-${day}`
    return {
      id,
      day,
      ...gift,
      status: taken.has(id) ? DailyRewardStatus.Mine : statusOn(day, today),
      ...(day % 7 === 0 && { alwaysVisible: true }),
      benefits: [benefit],
    }
  })

const statusOn = (day: number, today: number) => {
  if (day === today) return DailyRewardStatus.Grab
  return day < today ? DailyRewardStatus.Missed : DailyRewardStatus.Surprise
}
