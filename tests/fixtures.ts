import { test as base } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../server/back-end'
import type { World } from '../server/world/world'

export { expect } from '@playwright/test'

interface Fixtures {
  /** A stand-in back end of the test's own; it serves the web build, too. */
  backEnd: BackEnd
}

/** The perfect match is announced as the application starts, over whatever a test does there. */
const hushPerfectMatches = ({ users }: World) => {
  for (const user of users.values()) {
    user.nextIdealMatch = undefined
    for (const { payload } of user.events.values()) delete payload.meta['ideal-match']
  }
}

export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: the test tool reads the names of the fixtures from here
  backEnd: async ({}, use) => {
    const backEnd = await startBackEnd({ port: 0 })
    hushPerfectMatches(backEnd.world)
    await use(backEnd)
    await backEnd.close()
  },
  baseURL: async ({ backEnd }, use) => use(`http://${backEnd.domain}`),
})
