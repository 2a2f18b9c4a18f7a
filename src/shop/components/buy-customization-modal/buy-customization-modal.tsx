import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes, ShopRoutes } from '@/navigation/routes'
import { BuyCustomizationModalContent } from './buy-customization-modal-content'

const close = () => context.shop.actions.setBuyCustomizationModalParams(null)

/** A popup over the shop doesn't leave it: the modal is there again afterwards. */
const closeOutsideShop = () =>
  Navigator.screenChanged$.subscribe(() => {
    const tabs = Navigator.navigationState?.routes.find(({ name }) => name === RootRoutes.App)?.state
    if (tabs && Navigator.getStackFromState(tabs).at(-1) !== ShopRoutes.Shop) close()
  })

/** Sells what the shop model's parameters name, until the shop is left. */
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
