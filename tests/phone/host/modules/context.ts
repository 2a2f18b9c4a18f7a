import type { Anything } from '../drawing/native-view'
import { appRealm } from '../realm'

interface Pictures {
  benefits: Anything
  totems: {
    selectors: {
      customizationsById: Anything
      totemById: (id: string) => { skins?: Record<string, { name: string; image: string }> } | undefined
    }
  }
}

/** The application's `context`. The simulated 3D engine finds the URLs of its pictures there. */
export const context = new Proxy({} as Pictures, { get: (_, name) => appRealm.context[name] })
