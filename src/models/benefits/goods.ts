import type { BenefitPackage } from '@/api/rest/records'

/** All that is sold. */
export type GoodsKind = 'leaves' | 'invites' | 'superlikes' | 'boosts' | 'treat' | 'skin' | 'customization'

/** What a package sells; of treats, skins and items of outfits also which one. */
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

/** Anything else can be bought again and again. */
export const canOwnOnlyOnce = (offer: BenefitPackage) => ['skin', 'customization'].includes(getGoodsKind(offer))

export const getTreatPackageId = (treatId: string) => `consumable-${treatId}`
