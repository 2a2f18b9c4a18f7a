import { afterEach, beforeEach, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import type { BackEnd } from '../../../../server/back-end'
import { ANNA_ID } from '../../../../server/testing/client'
import { currentUserRequests } from '../create-current-user-model'
import { simulatedPhone } from './simulated-phone'

/** The stand-in server, on which Anna is signed in. Each test gets a new one. */
export const testServer = {
  backEnd: {} as BackEnd,

  get anna() {
    const anna = testServer.backEnd.world.users.get(ANNA_ID)
    if (!anna) throw new Error('Anna is missing')
    return anna
  },
  /** The requests to change Anna's data, the oldest first, such as "PUT /photos/p42b/tags/thumbnail". */
  get writes() {
    return testServer.backEnd.requests
      .find({ path: new RegExp(`/${ANNA_ID}/`) })
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path }) => `${method} ${path.slice(path.indexOf(ANNA_ID) + ANNA_ID.length)}`)
  },
}

beforeEach(async () => {
  testServer.backEnd = await connectToBackEnd()
  await signIn()
  simulatedPhone.restart(currentUserRequests)
  simulatedPhone.signIn(ANNA_ID)
})
afterEach(async () => {
  simulatedPhone.signIn('')
  await testServer.backEnd.close()
})

/** Repeats the check until it passes. Meanwhile the phone's clock runs four times as fast. */
export const waitUntil = (check: () => void) =>
  vi.waitFor(
    () => {
      vi.advanceTimersByTime(80)
      check()
    },
    { timeout: 3000, interval: 20 },
  )
