import { config, getConfiguredHost, getCurrentHost } from '@/core/configuration'

/** Whether buying the skin supports a charity. */
export const checkIfCharitySkin = (skinId: string) =>
  config.config.charitySkinIdParts.some((ending) => skinId.endsWith(ending))

/** The id of the package that sells an outfit item. */
export const customizationPackageIdTransformer = (customizationId: string) => `outfit-${customizationId}`

interface PreviewOptions {
  /** If the item looks different on each kind of totem, `images` has a picture for each kind. */
  customization: { image?: string; images?: Partial<Record<string, string>> }
  totemId?: string
}

/** The URL of an outfit item's preview. If a developer has chosen another resource host, the URL contains that host. */
export const getCustomizationPreviewImageUri = ({ customization: { image, images }, totemId }: PreviewOptions) => {
  const address = (images && totemId ? images[totemId] : image) ?? ''
  return address.replace(getConfiguredHost('resources'), () => getCurrentHost('resources'))
}
