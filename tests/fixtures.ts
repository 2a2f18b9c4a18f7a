import { test as base } from '@playwright/test'
import { type BackEnd, startBackEnd } from '../server/back-end'
import type { World } from '../server/world/world'

export { expect } from '@playwright/test'

export interface BrowserTestOptions {
  /** The folder with the build of the application that the stand-in server serves. */
  webRoot: string
}

interface Fixtures {
  /** A stand-in server for this test alone. It also serves the application. */
  backEnd: BackEnd
}

/** Turns perfect matches into ordinary ones, because the popup about them would cover the tested screen at launch. */
export const removePerfectMatches = ({ users }: World) => {
  for (const user of users.values()) {
    user.nextIdealMatch = undefined
    for (const { payload } of user.events.values()) delete payload.meta['ideal-match']
  }
}

export const test = base.extend<BrowserTestOptions & Fixtures>({
  webRoot: ['dist', { option: true }],
  backEnd: async ({ webRoot }, use) => {
    const backEnd = await startBackEnd({ port: 0, webRoot })
    removePerfectMatches(backEnd.world)
    await use(backEnd)
    await backEnd.close()
  },
  baseURL: async ({ backEnd }, use) => use(`http://${backEnd.domain}`),
})
