import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { connectToBackEnd } from '@/api/testing/back-end'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { navigatorReadySubject } from '@/navigation/navigator'
import type { BackEnd } from '../../../../server/back-end'
import { OrderedInitActionsService } from './ordered-init-actions-service'

const soon = 30_000 // in ms, long enough for a slow computer

let backEnd: BackEnd
beforeEach(async () => {
  backEnd = await connectToBackEnd()
})
afterEach(async () => {
  OrderedInitActionsService.stop()
  wsEvents.stop()
  context.auth.actions.logout()
  await backEnd.close()
})

it(
  'fetches the user’s data when a failing server recovers',
  async () => {
    await outcomeOf(context.auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
    const recover = backEnd.faults.fail({ method: 'GET' }, 503)
    wsEvents.start(context.auth.selectors.userId)
    OrderedInitActionsService.start()
    navigatorReadySubject.next(true)
    await vi.waitFor(() => expect(backEnd.requests.find({ path: /\/tags\/verification$/ })).toHaveLength(2), soon)
    for (const field of ['name', 'tags', 'verification', 'totem']) {
      expect(context.currentUser.selectors.user).not.toHaveProperty(field)
    }

    recover()
    await vi.waitFor(() => {
      const { user, knownTotems } = context.currentUser.selectors
      expect(user).toMatchObject({ name: 'Anna', tags: expect.any(Array), verification: 'verified' })
      expect(user.totem).toMatchObject({ state: expect.anything(), friendship: expect.anything() })
      expect(Object.keys(user.consumables)).not.toHaveLength(0)
      expect(Object.keys(user.badges)).not.toHaveLength(0)
      expect(knownTotems.totemIds).not.toBeNull()
      expect(context.shop.selectors.balance).toBeGreaterThan(0)
    }, soon)
  },
  3 * soon,
)
