import { Logger, LoggerServices, UnityMessages } from '@/core/logger'
import { unityExceptions$ } from '@/engine/bridge'

interface StrayItems {
  screen: string
  items: string[]
}

const log = (message: UnityMessages, payload: object) => Logger.log({ service: LoggerServices.Unity, message, payload })

/** What developers should know of the 3D view. */
export const UnityLogger = {
  /** Follows what goes wrong inside the engine. */
  start: () =>
    unityExceptions$.subscribe(({ CallbackDataArray: [error, stack] }) =>
      log(UnityMessages.InternalException, { error, stack }),
    ),
  logRoomItemDisplayedOnNotNeededScreen: (payload: StrayItems) =>
    log(UnityMessages.RoomItemDisplayedOnNotNeededScreen, payload),
  logRoomItemDisplayedOnNotNeededScreenUnityCheck: (payload: StrayItems) =>
    log(UnityMessages.RoomItemDisplayedOnNotNeededScreenUnityCheck, payload),
}
