import { BehaviorSubject } from 'rxjs'
import type { UnityModule } from '../three-d-view'

const listeners = new Map<number, (message: string) => void>()
let lastListener = 0
let waiting: string[] = []
let take: ((text: string) => void) | undefined

/** Connects the application with the simulated 3D engine. Stores messages until the simulated engine has loaded. */
export const simulated3dEngineModule: UnityModule = {
  postMessageToUnityManager(text) {
    if (take) take(text)
    else waiting.push(text)
  },
  addStringMessageListener(listener) {
    lastListener += 1
    listeners.set(lastListener, listener)
    return lastListener
  },
  removeMessageListener: (identifier) => void listeners.delete(Number(identifier)),
  pause: () => isEngineRunning$.next(false),
  resume: () => isEngineRunning$.next(true),
}

// The simulated 3D engine uses the following exports.

export const isEngineRunning$ = new BehaviorSubject(true)

export const sendToApplication = (message: object) => {
  for (const listener of listeners.values()) listener(JSON.stringify(message))
}

export const receiveMessages = (taker: (text: string) => void) => {
  take = taker
  for (const text of waiting) taker(text)
  waiting = []
}
