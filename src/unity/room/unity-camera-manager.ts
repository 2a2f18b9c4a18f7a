import { context } from '@/context'
import { promisifyAction } from '@/core/framework'
import { UnityTotems } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'
import { canShowRoomItem } from './can-show-room-item'

const smallCharacters: string[] = [UnityTotems.Enot, UnityTotems.Slon, UnityTotems.Lotty]
let activeTotem = ''

/** What is to stand at each position. */
const newestAt = new Map<string, symbol>()

/** Ends when the thing is there, or can't be had. */
export const preloadItem = (unityItemName: string) =>
  promisifyAction(context.unity.actions.preloadItem, { unityItemName })

/** Knows how large the totem in the 3D view is: camera and things depend on that. */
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

  /** Loads the thing first. By then it may have to go again, have been asked for anew, or the totem's tab was left. */
  async createRoomItem(unityItemName: string, position: string, isWanted: () => boolean) {
    const own = Symbol(unityItemName)
    newestAt.set(position, own)
    await preloadItem(unityItemName)
    if (newestAt.get(position) === own && isWanted() && canShowRoomItem(unityItemName))
      await UnityManager.createRoomItem(unityItemName, position, UnityCameraManager.isSmallCharacter())
  },
}
