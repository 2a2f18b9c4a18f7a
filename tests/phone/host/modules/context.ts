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

/** The application's own, where the stand-in for the 3D engine finds its pictures. */
export const context = new Proxy({} as Pictures, { get: (_, name) => appRealm.context[name] })
