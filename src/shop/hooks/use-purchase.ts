import { useRef, useState } from 'react'
import type { Counted } from '@/api/rest/records'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { useStream } from '@/hooks/use-stream'
import { randomUUID } from '@/platform/device/random-uuid'

const purchaseOf = (id: string) => context.benefits.selectors.purchaseById(id)

/**
 * What a screen buys, and how that goes. It hears of no other purchase. For skins and outfits it names their packages:
 * it waits while another screen's purchase of one of them is open, and takes over one of all of them, with its outcome.
 */
export const usePurchase = (packageIds: readonly string[] = []) => {
  const wanted = packageIds.join()
  const [id, setId] = useState('')
  const newestId = useRef(id) // two presses may come before the next drawing
  const outcome = useStream(context.benefits.selectors.purchaseById$(id))?.outcome
  const open = useStream(context.benefits.selectors.openPurchaseOf$(wanted))
  const isTakenOver = !id && open && packageIds.every((wantedId) => open.orders.some((order) => order.id === wantedId))
  if (isTakenOver) setId(open.id)

  const follow = (next: string) => {
    newestId.current = next
    setId(next)
  }

  return {
    isOpen: open !== undefined || (id !== '' && !outcome),
    outcome,
    /** Resolves with the purchase when it has ended; with nothing when there was none, or its user has left. */
    buy: async (orders: Counted[]) => {
      const isOwnOpen = newestId.current && !purchaseOf(newestId.current)?.outcome
      if (isOwnOpen || context.benefits.selectors.openPurchaseOf(wanted)) return
      const next = randomUUID()
      follow(next)
      await outcomeOf(context.benefits.actions.purchase, { id: next, orders })
      return purchaseOf(next)
    },
    /** The outcome has been seen. */
    forget: () => follow(''),
  }
}
