import { context } from '@/context'
import { promisifyAction } from '@/core/framework'
import { UnityTotems } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'
import { canShowRoomItem } from './can-show-room-item'

const smallCharacters: string[] = [UnityTotems.Enot, UnityTotems.Slon, UnityTotems.Lotty]
let activeTotem = ''

/** For each position in the room, the newest request to create an item there. */
const newestAt = new Map<string, symbol>()

/** Resolves when the item has loaded, or when loading has failed. */
export const preloadItem = (unityItemName: string) =>
  promisifyAction(context.unity.actions.preloadItem, { unityItemName })

/** Adapts the camera and the room items to the totem's size. */
export const UnityCameraManager = {
  isSmallCharacter: () => smallCharacters.includes(activeTotem),

  createCharacter(unityTotem: string) {
    activeTotem = unityTotem
    UnityCameraManager.resetCamera()
  },

  resetCamera: () =>
    UnityCameraManager.isSmallCharacter()
      ? UnityManager.setCameraForSmallCharacters()
      : UnityManager.setCameraForBigCharacters(),

  /** Loads an item, and then shows it. Does nothing if the item isn't needed any more after loading. */
  async createRoomItem(unityItemName: string, position: string, isWanted: () => boolean) {
    const own = Symbol(unityItemName)
    newestAt.set(position, own)
    await preloadItem(unityItemName)
    if (newestAt.get(position) === own && isWanted() && canShowRoomItem(unityItemName))
      await UnityManager.createRoomItem(unityItemName, position, UnityCameraManager.isSmallCharacter())
  },
}
