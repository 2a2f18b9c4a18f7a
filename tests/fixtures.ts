import { test as base } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../server/back-end'

export { expect } from '@playwright/test'

interface Fixtures {
  /** A stand-in back end of the test's own; it serves the web build, too. */
  backEnd: BackEnd
}

export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: the test tool reads the names of the fixtures from here
  backEnd: async ({}, use) => {
    const backEnd = await startBackEnd({ port: 0 })
    await use(backEnd)
    await backEnd.close()
  },
  baseURL: async ({ backEnd }, use) => use(`http://${backEnd.domain}`),
})
