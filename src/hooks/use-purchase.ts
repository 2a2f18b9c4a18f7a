import { useRef, useState } from 'react'
import type { Counted } from '@/api/rest/records'
import { context } from '@/core/context'
import { outcomeOf } from '@/core/framework'
import { randomUUID } from '@/platform/random-uuid'
import { useStream } from './use-stream'

const purchaseOf = (id: string) => context.benefits.selectors.purchaseById(id)

/**
 * What a screen buys, and how that goes. It hears of no other purchase, but takes over the one of the same skin or
 * outfit that is open when it begins. As long as its own is open, it buys nothing else.
 */
export const usePurchase = (packageIds: readonly string[] = []) => {
  const [id, setId] = useState(() => context.benefits.selectors.openPurchaseOf(packageIds)?.id ?? '')
  const newestId = useRef(id) // two presses may come before the next drawing
  const outcome = useStream(context.benefits.selectors.purchaseById$(id))?.outcome

  const follow = (next: string) => {
    newestId.current = next
    setId(next)
  }

  return {
    isOpen: id !== '' && !outcome,
    outcome,
    /** Resolves with the purchase when it has ended; with nothing when there was none, or its user has left. */
    buy: async (orders: Counted[]) => {
      if (newestId.current && !purchaseOf(newestId.current)?.outcome) return
      const next = randomUUID()
      follow(next)
      await outcomeOf(context.benefits.actions.purchase, { id: next, orders })
      return purchaseOf(next)
    },
    /** The outcome has been seen. */
    forget: () => follow(''),
  }
}
