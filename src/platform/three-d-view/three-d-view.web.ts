import { simulated3dEngineModule } from './browser/simulated-3d-engine-module'
import type * as native from './three-d-view'

declare global {
  /** Tests can set this to their own simulation of the 3D engine before the application starts. */
  var UnityModule: native.UnityModule | undefined
}

/** With `?3d` in the page's URL, the web build simulates the 3D engine. */
const isStandInWanted = new URLSearchParams(globalThis.location?.search).has('3d')

export const unityModule: typeof native.unityModule =
  globalThis.UnityModule ?? (isStandInWanted ? simulated3dEngineModule : undefined)

export const has3dView: typeof native.has3dView = () => unityModule !== undefined
