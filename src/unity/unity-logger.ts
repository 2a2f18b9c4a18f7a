import { Logger, LoggerServices, UnityMessages } from '@/core/logger'
import { unityExceptions$ } from '@/engine/bridge'

interface StrayItems {
  screen: string
  items: string[]
}

const log = (message: UnityMessages, payload: object) => Logger.log({ service: LoggerServices.Unity, message, payload })

export const UnityLogger = {
  /** Logs errors that happen inside the engine. */
  start: () =>
    unityExceptions$.subscribe(({ CallbackDataArray: [error, stack] }) =>
      log(UnityMessages.InternalException, { error, stack }),
    ),
  logRoomItemDisplayedOnNotNeededScreen: (payload: StrayItems) =>
    log(UnityMessages.RoomItemDisplayedOnNotNeededScreen, payload),
  logRoomItemDisplayedOnNotNeededScreenUnityCheck: (payload: StrayItems) =>
    log(UnityMessages.RoomItemDisplayedOnNotNeededScreenUnityCheck, payload),
}
