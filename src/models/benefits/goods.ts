import type { BenefitPackage } from '@/api/rest/records'

/** The kinds of goods that packages contain. */
export type GoodsKind = 'leaves' | 'invites' | 'superlikes' | 'boosts' | 'treat' | 'skin' | 'customization'

/** What a package contains. `id` is set for treats, skins and outfit items. */
export const getShopPackageContent = ({ benefits }: BenefitPackage): { kind: GoodsKind; id?: string } => {
  if ('leaves' in benefits) return { kind: 'leaves' }
  if ('invites' in benefits) return { kind: 'invites' }
  if ('personalOwnedTags' in benefits) return { kind: 'superlikes' }
  if ('ownedTags' in benefits) return { kind: 'boosts' }
  if ('outfit' in benefits) return { kind: 'customization', id: benefits.outfit.id }
  if ('totemSkinId' in benefits) return { kind: 'skin', id: benefits.totemSkinId }
  return { kind: 'treat', id: benefits.consumables[0]?.id }
}

export const getGoodsKind = (offer: BenefitPackage) => getShopPackageContent(offer).kind

/** Whether the user can buy the goods only once, such as skins and outfit items. */
export const canOwnOnlyOnce = (offer: BenefitPackage) => ['skin', 'customization'].includes(getGoodsKind(offer))

export const getTreatPackageId = (treatId: string) => `consumable-${treatId}`
