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

/** By then the screen that was left has tidied up after itself. */
const TIDYING_TIME = SECOND

/** The signed-in person's kind of totem, as soon as that is known together with what this person may do with it. */
const findTotem = () =>
  combineLatest([context.currentUser.selectors.totemId$, context.totems.selectors.totems$, areOutfitsEnabled()]).pipe(
    mergeMap(([totemId = '', totems, hasOutfits]) => {
      const kind = totems[totemId]
      return kind && kind.id in MobileToUnityTotems ? [{ kind, hasOutfits: hasOutfits === true }] : []
    }),
    take(1),
  )

/** Where there are no outfits a totem has a skin, which has to be loaded first. */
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
  wardrobe.start() // first: from the shop it comes back in its own things, and then begins to move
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

/** Brings the totem of whoever signs in into the 3D view, and takes it away with the sign-out. */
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
