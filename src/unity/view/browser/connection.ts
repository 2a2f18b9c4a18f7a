import { first, firstValueFrom, switchMap, timer } from 'rxjs'
import { UnityCommands as Commands, type LoadingFinished } from '@/engine/messages'
import { isRunning$, tellApplication } from '@/platform/three-d-view/browser/stand-in-module'

/** While the application is in the background the engine rests, and ends nothing. */
export const after = (time: number) =>
  firstValueFrom(timer(time).pipe(switchMap(() => isRunning$.pipe(first((isRunning) => isRunning)))))

export const notify = (header: LoadingFinished, ...data: string[]) =>
  tellApplication({ Type: Commands.LoadingFinished, Header: header, CallbackDataArray: data })
