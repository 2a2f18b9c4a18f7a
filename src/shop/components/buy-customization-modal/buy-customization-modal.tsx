import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes, ShopRoutes } from '@/navigation/routes'
import { BuyCustomizationModalContent } from './buy-customization-modal-content'

const close = () => context.shop.actions.setBuyCustomizationModalParams(null)

/**
 * Closes the dialog when the user leaves the shop's main screen. The dialog stays open if a screen above the tabs, such
 * as a popup, covers the shop.
 */
const closeOutsideShop = () =>
  Navigator.screenChanged$.subscribe(() => {
    const tabs = Navigator.navigationState?.routes.find(({ name }) => name === RootRoutes.App)?.state
    if (tabs && Navigator.getStackFromState(tabs).at(-1) !== ShopRoutes.Shop) close()
  })

/** The dialog that sells outfits. It is open while `buyCustomizationModalParams$` isn't null. */
export const BuyCustomizationModal = () => {
  const params = useStream(context.shop.selectors.buyCustomizationModalParams$)
  const isOpen = params !== null

  useEffect(() => {
    if (!isOpen) return
    const watching = closeOutsideShop()
    return () => watching.unsubscribe()
  }, [isOpen])

  return params && <BuyCustomizationModalContent key={params.customization.id} {...params} onClosed={close} />
}
