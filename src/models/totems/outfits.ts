import { config, getConfiguredHost, getCurrentHost } from '@/core/configuration'

/** Whether buying the skin supports a charity. */
export const checkIfCharitySkin = (skinId: string) =>
  config.config.charitySkinIdParts.some((ending) => skinId.endsWith(ending))

/** The offer that sells an outfit's item. */
export const customizationPackageIdTransformer = (customizationId: string) => `outfit-${customizationId}`

interface PreviewOptions {
  /** `images` holds a picture for each kind of totem, where the item looks different on them. */
  customization: { image?: string; images?: Partial<Record<string, string>> }
  totemId?: string
}

/** The preview of an outfit's item, at the resource host that the developer screen may have chosen. */
export const getCustomizationPreviewImageUri = ({ customization: { image, images }, totemId }: PreviewOptions) => {
  const address = (images && totemId ? images[totemId] : image) ?? ''
  return address.replace(getConfiguredHost('resources'), () => getCurrentHost('resources'))
}
