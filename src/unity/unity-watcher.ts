import { combineLatest, debounceTime, distinctUntilChanged, filter, mergeMap, Subscription, take } from 'rxjs'
import { context } from '@/context'
import { areOutfitsEnabled } from '@/core/configuration'
import { createService } from '@/core/create-service'
import { promisifyAction } from '@/core/framework'
import { SECOND } from '@/core/utilities/duration'
import { UnityItemsMapper } from '@/engine/items-mapper'
import { getUnitySkinName, MobileToUnityTotems } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'
import type { TotemConfig } from '@/models/totems/totems-config'
import { Navigator } from '@/navigation/navigator'
import { TotemRoutes } from '@/navigation/routes'
import { TotemAnimations } from './life/totem-animations'
import { TotemSkinUpdater } from './looks/totem-skin-updater'
import { UnityCustomization } from './looks/unity-customization'
import { ItemsQueue } from './room/items-queue'
import { removeUnneededRoomItems } from './room/remove-unneeded-room-items'
import { TreatsInRoom } from './room/treats-in-room'
import { UnityCameraManager } from './room/unity-camera-manager'

/**
 * In ms. The wait after a change of screens. During this time, the previous screen removes its items from the 3D view.
 */
const TIDYING_TIME = SECOND

/** Emits the user's kind of totem once, when it is known whether the user can combine outfit items. */
const findTotem = () =>
  combineLatest([context.currentUser.selectors.totemId$, context.totems.selectors.totems$, areOutfitsEnabled()]).pipe(
    mergeMap(([totemId = '', totems, hasOutfits]) => {
      const kind = totems[totemId]
      return kind && kind.id in MobileToUnityTotems ? [{ kind, hasOutfits: hasOutfits === true }] : []
    }),
    take(1),
  )

/** Creates the totem in the 3D engine. If the totem has a skin, the skin is loaded first. */
const createCharacter = async (character: string, skin: string | undefined, isWanted: () => boolean) => {
  if (skin) await promisifyAction(context.unity.actions.preloadSkin, { unitySkinName: skin })
  if (isWanted()) await UnityManager.createCharacter(character, skin)
}

const bringTotem = async ({ id, skins }: TotemConfig, hasOutfits: boolean, isWanted: () => boolean) => {
  const character = MobileToUnityTotems[id]
  const skinId = hasOutfits ? null : context.currentUser.selectors.totem.skinId
  UnityItemsMapper.setCurrentTotem(id)
  const creation = createCharacter(character, getUnitySkinName(skins[skinId ?? '']?.name), isWanted)
  UnityCameraManager.createCharacter(character)
  TreatsInRoom.start()
  await creation
  if (!isWanted()) return
  const wardrobe = hasOutfits ? UnityCustomization : TotemSkinUpdater
  // Starts the clothes before the animations. When the user leaves the shop, the totem then changes its clothes first.
  wardrobe.start()
  TotemAnimations.start()
}

const takeTotemAway = () => {
  TotemAnimations.stop()
  UnityCustomization.stop()
  TotemSkinUpdater.stop()
  TreatsInRoom.stop()
  ItemsQueue.stop()
  UnityItemsMapper.resetCurrentTotem()
  UnityCameraManager.resetCamera()
  void UnityManager.removeCharacter()
}

const followScreens = () =>
  Navigator.currentRoute$
    .pipe(
      filter(Boolean),
      distinctUntilChanged(),
      debounceTime(TIDYING_TIME),
      filter((route) => route !== TotemRoutes.TotemCustomization),
    )
    .subscribe(removeUnneededRoomItems)

/** Shows the signed-in user's totem in the 3D view, and removes it at the sign-out. */
export const UnityWatcher = createService(() => {
  let isThere = false
  const running = new Subscription(() => {
    if (isThere) takeTotemAway()
    UnityManager.stop()
  })
  UnityManager.setIsAuthorized()
  running.add(followScreens())
  running.add(
    findTotem().subscribe(({ kind, hasOutfits }) => {
      isThere = true
      void bringTotem(kind, hasOutfits, () => !running.closed)
    }),
  )
  return running
})
