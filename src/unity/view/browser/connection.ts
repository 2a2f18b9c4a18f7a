import { first, firstValueFrom, switchMap, timer } from 'rxjs'
import { UnityCommands as Commands, type LoadingFinished } from '@/engine/messages'
import { isEngineRunning$, sendToApplication } from '@/platform/three-d-view/browser/simulated-3d-engine-module'

/** Resolves after the given time, in ms. If the 3D engine is paused, waits until the engine continues. */
export const waitForRunningEngine = (time: number) =>
  firstValueFrom(timer(time).pipe(switchMap(() => isEngineRunning$.pipe(first((isRunning) => isRunning)))))

export const sendLoadingFinished = (header: LoadingFinished, ...data: string[]) =>
  sendToApplication({ Type: Commands.LoadingFinished, Header: header, CallbackDataArray: data })
