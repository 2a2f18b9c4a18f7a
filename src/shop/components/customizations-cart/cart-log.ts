import { PurchaseState } from '@/core/enums'
import { Logger, LoggerServices, type PurchaseFromCartMessages } from '@/core/logger'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import type { ShownPurchaseOutcome } from '@/shop/hooks/use-purchase'

export const logCartEvent = (message: PurchaseFromCartMessages, payload?: object) =>
  Logger.log({ service: LoggerServices.PurchaseFromCart, message, payload })

const states = {
  [PurchaseOutcome.Bought]: PurchaseState.Success,
  [PurchaseOutcome.TooFewCoins]: PurchaseState.Initial, // the cart stays open, so the user can try again
  [PurchaseOutcome.Failed]: PurchaseState.Failure,
}

export const getPurchaseState = ({ isOpen, outcome }: { isOpen: boolean; outcome?: ShownPurchaseOutcome }) => {
  if (isOpen) return PurchaseState.Processing
  return outcome ? states[outcome] : PurchaseState.Initial
}
