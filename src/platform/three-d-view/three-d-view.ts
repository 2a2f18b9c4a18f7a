import { NativeModules } from 'react-native'

/** The native module that sends messages to the 3D engine and receives messages from it. */
export interface UnityModule {
  postMessageToUnityManager: (text: string) => void
  addStringMessageListener: (listener: (message: string) => void) => string | number
  removeMessageListener: (identifier: string | number) => void
  pause: () => void
  resume: () => void
}

/** The connection to the 3D engine. Undefined in builds without the engine. */
export const unityModule: UnityModule | undefined = NativeModules.UnityModule ?? undefined

/** Whether the totem, the user's creature, can be shown in 3D. Otherwise, the application shows pictures of it. */
export const has3dView = () => unityModule !== undefined
