import type { ConsumableCurrency, DailyRewardBenefitType, DailyRewardStatus } from '@/core/enums'
import type { BenefitPackage } from '@/resources/catalogues/packages'

export type { BadgeConfig } from '@/resources/catalogues/badges'
export type { BenefitPackage, PackageBenefits } from '@/resources/catalogues/packages'
export type { TreatConfig } from '@/resources/catalogues/treats'

export interface Balance {
  currency: ConsumableCurrency
  balance: number
}

/** `Ttl` is a duration: "1.00:00:00". */
export interface OwnedTag {
  Tag: string
  Count: number
  Ttl: string
}

export interface BenefitPackages {
  packages: BenefitPackage[]
  discount?: { outfits: { count: number; multiplier: number }[] }
}

export interface Counted {
  id: string
  count: number
}

export interface UserTreats {
  consumables: Counted[]
  /** The treats in use, each until its `expiration`. */
  activities: { id: string; expiration: string }[]
}

export interface LevelTask {
  taskId: string
  status: 'in-progress' | 'done'
  isActive: boolean
  config: { text: string; benefits: { experience: number; credits: number } }
}

/** Gifts of the totem that haven't been shown yet. */
export interface RewardHistory {
  consumables: Counted[]
  invites: number
  boosts: number
  superlikes: number
}

export interface DailyReward {
  id: string
  day: number
  name: string
  description: string
  /** A path on the API host, "totemSkin:…" or "outfit:…". */
  image: string
  status: DailyRewardStatus
  alwaysVisible?: boolean
  benefits: { type: DailyRewardBenefitType; count: number; itemKey?: string }[]
}

export interface Charity {
  amount: number
  nextAmount: number
  usersCount: number
}
