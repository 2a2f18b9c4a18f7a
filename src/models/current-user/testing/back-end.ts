import { afterEach, beforeEach, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import type { BackEnd } from '../../../../server/back-end'
import { ANNA_ID } from '../../../../server/testing/client'
import { requests } from '../create-current-user-model'
import { phone } from './phone'

/** The stand-in back end, anew for each test, with Anna's phone before it. */
export const server = {
  backEnd: {} as BackEnd,

  get anna() {
    const anna = server.backEnd.world.users.get(ANNA_ID)
    if (!anna) throw new Error('Anna is missing')
    return anna
  },
  /** What has arrived, in order: "PUT /photos/p42b/tags/thumbnail". */
  get writes() {
    return server.backEnd.requests
      .find({ path: new RegExp(`/${ANNA_ID}/`) })
      .filter(({ method }) => method !== 'GET')
      .map(({ method, path }) => `${method} ${path.slice(path.indexOf(ANNA_ID) + ANNA_ID.length)}`)
  },
}

beforeEach(async () => {
  server.backEnd = await connectToBackEnd()
  await signIn()
  phone.restart(requests)
  phone.signIn(ANNA_ID)
})
afterEach(async () => {
  phone.signIn('')
  await server.backEnd.close()
})

/** Checks until it is so. The phone's clock runs fast meanwhile. */
export const soon = (check: () => void) =>
  vi.waitFor(
    () => {
      vi.advanceTimersByTime(80)
      check()
    },
    { timeout: 3000, interval: 20 },
  )
