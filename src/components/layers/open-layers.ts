import { BehaviorSubject } from 'rxjs'
import { delayPopups } from '@/navigation/popups/popup-timing'

/** Controls that lie over the 3D view, in the shop and on the totem's tab. */
export const PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS = 'PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS'
export const PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS = 'PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS'

/** What stands over the screens, from the bottom up. The banner follows, and alerts are above everything. */
export const layersAboveScreens = [
  PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS,
  PORTAL_HOST_OUTFITS_TOTEM_CUSTOMIZATION_TABS,
  'sheets',
  'dark', // covers the screen with a ground of its own, as offers do
  'menus',
] as const
export type LayerName = (typeof layersAboveScreens)[number]

const open = new BehaviorSubject<readonly LayerName[]>([])

export const activeLayers$ = open.asObservable()
/** Whether something lies above a layer; without one, above the screens. */
export const isLayerCovered = (layer?: LayerName) =>
  open.value.some((one) => !layer || layersAboveScreens.indexOf(one) > layersAboveScreens.indexOf(layer))

/** Takes what lies below a layer from the Tab key and from screen readers; the returned function gives it back. */
export const hideLayersBelow = (layer: LayerName) => {
  const letPopupsCome = delayPopups()
  open.next([...open.value, layer])
  return () => {
    open.next(open.value.toSpliced(open.value.lastIndexOf(layer), 1))
    letPopupsCome()
  }
}
