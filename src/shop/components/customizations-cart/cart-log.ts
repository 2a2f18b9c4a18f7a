import { PurchaseState } from '@/core/enums'
import { Logger, LoggerServices, type PurchaseFromCartMessages } from '@/core/logger'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import type { ToldOutcome } from '@/shop/hooks/use-purchase'

export const logCart = (message: PurchaseFromCartMessages, payload?: object) =>
  Logger.log({ service: LoggerServices.PurchaseFromCart, message, payload })

const states = {
  [PurchaseOutcome.Bought]: PurchaseState.Success,
  [PurchaseOutcome.TooFewCoins]: PurchaseState.Initial, // it can be tried again
  [PurchaseOutcome.Failed]: PurchaseState.Failure,
}

export const purchaseStateOf = ({ isOpen, outcome }: { isOpen: boolean; outcome?: ToldOutcome }) => {
  if (isOpen) return PurchaseState.Processing
  return outcome ? states[outcome] : PurchaseState.Initial
}
