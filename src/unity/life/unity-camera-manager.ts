import { context } from '@/core/context'
import { promisifyAction } from '@/core/framework'
import { UnityTotems } from '../engine/looks'
import { UnityManager } from '../engine/unity-manager'
import { displaySwitches } from '../room/display-switches'

const smallCharacters: string[] = [UnityTotems.Enot, UnityTotems.Slon, UnityTotems.Lotty]
let activeTotem = ''

const preload = async (unityItemName: string) => {
  const preloadItem = context.unity?.actions.preloadItem
  if (preloadItem) await promisifyAction(preloadItem, { unityItemName })
}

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

  /** Loads the thing first. By then the totem's tab may have been left. */
  async createRoomItem(unityItemName: string, position: string) {
    await preload(unityItemName)
    if (displaySwitches.canShowRoomItems)
      await UnityManager.createRoomItem(unityItemName, position, UnityCameraManager.isSmallCharacter())
  },
}
