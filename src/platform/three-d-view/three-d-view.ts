import { NativeModules } from 'react-native'

/** What carries texts to the 3D engine and back. */
export interface UnityModule {
  postMessageToUnityManager: (text: string) => void
  addStringMessageListener: (listener: (message: string) => void) => string | number
  removeMessageListener: (identifier: string | number) => void
  pause: () => void
  resume: () => void
}

/** Builds without the engine have none, which phones call null. */
export const unityModule: UnityModule | undefined = NativeModules.UnityModule ?? undefined

/** Whether there is a 3D view to show the totem in. Where there is none, pictures stand in its place. */
export const has3dView = () => unityModule !== undefined
