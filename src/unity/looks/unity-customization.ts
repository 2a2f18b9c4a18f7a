import isEqual from 'fast-deep-equal'
import { asapScheduler, auditTime, distinctUntilChanged, filter, map, merge, pairwise, Subscription } from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { TotemCustomizationCategory, TotemCustomizationCategoryToId } from '@/core/enums'
import { LoadState, promisifyAction } from '@/core/framework'
import { getUnityItemName } from '@/engine/looks'
import { UnityApplyDataController } from '@/engine/unity-apply-data-controller'
import { UnityManager } from '@/engine/unity-manager'
import { type RoomName, UnityRoomsController } from '../room/unity-rooms-controller'
import { isListOverScene$ } from '../view/list-over-scene'
import { UnityViewPosition, unityViewService } from '../view/unity-view-service'
import { zoomInOnEyes } from './zoom-in-on-eyes'

const { SkinTones, Eyes, Accessories, Rooms } = TotemCustomizationCategory
const { NavBar, ShopTotemCustomization } = UnityViewPosition
const { setLoadState } = UnityApplyDataController

const NOTHING = 'default'

/** Returns the id of the item to show. In the shop, the totem wears tried-on and just bought items. */
const wantedItem = (category: TotemCustomizationCategory) => {
  const isInShop = unityViewService.getPosition() === ShopTotemCustomization
  const { appliedCustomizationItems: triedOn, boughtCustomizationItems: bought } = context.shop.selectors
  const own = context.currentUser.selectors.totem?.[TotemCustomizationCategoryToId[category]]
  const onlyThere = isInShop ? [...bought, ...triedOn] : []
  return onlyThere.findLast((item) => item.category === category)?.id ?? (own || NOTHING)
}

/**
 * Returns the 3D engine's name of an item. If this version of the application doesn't know the item, returns the
 * default item's name.
 */
const nameOf = (category: TotemCustomizationCategory, itemId: string) =>
  getUnityItemName(category, itemId) ?? getUnityItemName(category, NOTHING) ?? ''

const wardrobe = [
  {
    category: SkinTones,
    load: (unityLeatherName: string) => promisifyAction(context.unity.actions.preloadLeather, { unityLeatherName }),
    show: UnityManager.setLeather,
  },
  {
    category: Eyes,
    load: (unityEyesName: string) => promisifyAction(context.unity.actions.preloadEyes, { unityEyesName }),
    show: UnityManager.setEyes,
  },
  {
    category: Accessories,
    load: (unityAccessoryName: string) =>
      promisifyAction(context.unity.actions.preloadAccessory, { unityAccessoryName }),
    show: UnityManager.setSuit,
  },
]

/**
 * The ids of worn and loading items, by category. When the service stops, it replaces this object, so that `dress`
 * ignores items that are still loading.
 */
let worn: Partial<Record<TotemCustomizationCategory, string>> = {}

const putOn = async ({ category, show }: (typeof wardrobe)[number], itemId: string) => {
  await show(nameOf(category, itemId))
  setLoadState(itemId, LoadState.Fulfilled)
}

/**
 * Loads all changed items, and then puts them on together. Skips an item if the user has already chosen another one.
 */
const dress = async () => {
  const own = worn
  const changes = wardrobe
    .map((piece) => ({ piece, itemId: wantedItem(piece.category) }))
    .filter(({ piece, itemId }) => itemId !== (worn[piece.category] ?? NOTHING))
  for (const { piece, itemId } of changes) {
    worn[piece.category] = itemId
    setLoadState(itemId, LoadState.Pending)
  }
  await Promise.all(changes.map(({ piece, itemId }) => piece.load(nameOf(piece.category, itemId))))
  if (own !== worn) return
  for (const { piece, itemId } of changes) if (itemId === wantedItem(piece.category)) void putOn(piece, itemId)
}

/** Removes all items that the totem has tried on in the shop. */
const leaveFittingRoom = () => {
  UnityRoomsController.removeRoomIfApplied()
  for (const piece of wardrobe) {
    const itemId = wantedItem(piece.category)
    worn[piece.category] = itemId
    void putOn(piece, itemId)
  }
}

/** Returns the id of the room to show. Returns "default" in the tab bar, and while a list covers the totem. */
const wantedRoom = () =>
  isListOverScene$.value || unityViewService.getPosition() === NavBar ? NOTHING : wantedItem(Rooms)

const showRoom = async ({ itemId }: { itemId: string }) => {
  setLoadState(itemId, LoadState.Pending)
  await UnityRoomsController.setRoom(nameOf(Rooms, itemId) as RoomName)
  setLoadState(itemId, LoadState.Fulfilled)
}

/** Updates the clothes and the room of the 3D totem whenever they change. */
export const UnityCustomization = createService(() => {
  const position$ = unityViewService.onGetNewCoordinates().pipe(
    map(({ position }) => position),
    distinctUntilChanged(),
  )
  const fromShop$ = position$.pipe(
    pairwise(),
    filter(([before]) => before === ShopTotemCustomization),
  )
  /** Emits once for all changes that happen together. */
  const look$ = merge(
    position$,
    isListOverScene$,
    context.currentUser.selectors.totem$,
    context.shop.selectors.appliedCustomizationItems$,
  ).pipe(auditTime(0, asapScheduler))
  const room$ = look$.pipe(
    // The position is part of the value. The room is therefore set again when the 3D view moves to another screen.
    map(() => ({ itemId: wantedRoom(), position: unityViewService.getPosition() })),
    distinctUntilChanged(isEqual),
  )
  const running = new Subscription(() => {
    worn = {}
    UnityRoomsController.removeRoomIfApplied()
  })
  running.add(fromShop$.subscribe(leaveFittingRoom))
  running.add(room$.subscribe(showRoom))
  running.add(look$.subscribe(dress))
  running.add(zoomInOnEyes())
  return running
})
