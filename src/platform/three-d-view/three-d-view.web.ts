import { simulated3dEngineModule } from './browser/simulated-3d-engine-module'
import type * as native from './three-d-view'

declare global {
  /** A page that wants to answer in the engine's place puts this here before the start. */
  var UnityModule: native.UnityModule | undefined
}

/** The browser plays a phone with the 3D engine when the page was opened with `?3d`. */
const isStandInWanted = new URLSearchParams(globalThis.location?.search).has('3d')

export const unityModule: typeof native.unityModule =
  globalThis.UnityModule ?? (isStandInWanted ? simulated3dEngineModule : undefined)

export const has3dView: typeof native.has3dView = () => unityModule !== undefined
