import { first, firstValueFrom, switchMap, timer } from 'rxjs'
import { UnityCommands as Commands, type LoadingFinished } from '@/engine/messages'
import { isEngineRunning$, sendToApplication } from '@/platform/three-d-view/browser/simulated-3d-engine-module'

/** While the application is in the background the engine rests, and ends nothing. */
export const waitForRunningEngine = (time: number) =>
  firstValueFrom(timer(time).pipe(switchMap(() => isEngineRunning$.pipe(first((isRunning) => isRunning)))))

export const sendLoadingFinished = (header: LoadingFinished, ...data: string[]) =>
  sendToApplication({ Type: Commands.LoadingFinished, Header: header, CallbackDataArray: data })
