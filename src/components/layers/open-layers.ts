import { BehaviorSubject } from 'rxjs'
import { delayPopups } from '@/navigation/popups/popup-timing'

/** The names of the layers for controls above the 3D view: in the shop, and on the totem's tab. */
export const PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS = 'PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS'
export const PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS = 'PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS'

/** The layers above the screens, from bottom to top. Notices and alerts are above all these layers. */
export const layersAboveScreens = [
  PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS,
  PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS,
  'sheets',
  'dark', // contains dialogs whose dark background covers the whole screen, such as the photo cropper
  'menus',
] as const
export type LayerName = (typeof layersAboveScreens)[number]

const open = new BehaviorSubject<readonly LayerName[]>([])

export const activeLayers$ = open.asObservable()
/** Whether a layer above `layer` is open. Without an argument: whether any layer is open. */
export const isLayerCovered = (layer?: LayerName) =>
  open.value.some((one) => !layer || layersAboveScreens.indexOf(one) > layersAboveScreens.indexOf(layer))

/**
 * Call this when a layer opens, and call the returned function when the layer closes. While the layer is open, popups
 * wait, and screen readers ignore everything below the layer.
 */
export const hideLayersBelow = (layer: LayerName) => {
  const letPopupsCome = delayPopups()
  open.next([...open.value, layer])
  return () => {
    open.next(open.value.toSpliced(open.value.lastIndexOf(layer), 1))
    letPopupsCome()
  }
}
