import type * as native from './three-d-view'

declare global {
  /** A page that wants to answer in the engine's place puts this here before the start. */
  var UnityModule: native.UnityModule | undefined
}

export const unityModule: typeof native.unityModule = globalThis.UnityModule

export const has3dView: typeof native.has3dView = () => unityModule !== undefined
