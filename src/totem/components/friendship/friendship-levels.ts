import type { ImageSourcePropType } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'

export enum FriendshipLevel {
  Zero = 0,
  First = 1,
  Second = 2,
  Third = 3,
  Fourth = 4,
  Fifth = 5,
}
const { Zero, First, Second, Third, Fourth, Fifth } = FriendshipLevel

export const FriendshipLevelName: Record<FriendshipLevel, string> = {
  [Zero]: 'my peer',
  [First]: 'my peer',
  [Second]: 'my sidekick',
  [Third]: 'my buddy',
  [Fourth]: 'my bff',
  [Fifth]: 'my twin',
}

export interface FriendshipBonus {
  /** Each title has to be unique, because lists and the storage use it as a key. */
  title: string
  description: string
  image?: ImageSourcePropType
  /** The friendship level that unlocks the bonus. */
  level: FriendshipLevel
}

type BonusName<Key = keyof typeof strings> = Key extends `${infer Name}-card-title` ? Name : never

const bonusesOf = (level: FriendshipLevel, pictures: Partial<Record<BonusName, ImageSourcePropType>>) =>
  (Object.keys(pictures) as BonusName[]).map(
    (name): FriendshipBonus => ({
      title: strings[`${name}-card-title`],
      description: strings[`${name}-card-description`],
      image: pictures[name],
      level,
    }),
  )

const pictures = images.FriendshipBonuses

/** The bonuses that each level unlocks. */
export const FriendshipLevelBonuses: Record<FriendshipLevel, FriendshipBonus[]> = {
  [Zero]: [],
  [First]: bonusesOf(First, { 'mood-ring': pictures.moodRing }),
  [Second]: bonusesOf(Second, { 'in-for-a-treat': pictures.inForATreat }),
  [Third]: bonusesOf(Third, { superpowers: pictures.superpowers }),
  [Fourth]: bonusesOf(Fourth, {
    'customize-this': pictures.customizeThis,
    icebreaker: pictures.icebreaker,
    surprise: pictures.surprise,
  }),
  [Fifth]: bonusesOf(Fifth, {
    matchmaker: pictures.matchmaker,
    'five-stars': pictures.fiveStars,
    'pimp-my-app': pictures.pimpMyApp,
    bracelet: pictures.bracelet,
  }),
}
