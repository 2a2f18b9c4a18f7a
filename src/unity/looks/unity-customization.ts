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

/** What the totem should wear of a category where it stands now: its own item, or in the shop the one that it tries on. */
const wantedItem = (category: TotemCustomizationCategory) => {
  const isInShop = unityViewService.getPosition() === ShopTotemCustomization
  const { appliedCustomizationItems: triedOn, boughtCustomizationItems: bought } = context.shop.selectors
  const own = context.currentUser.selectors.totem?.[TotemCustomizationCategoryToId[category]]
  const onlyThere = isInShop ? [...bought, ...triedOn] : []
  return onlyThere.findLast((item) => item.category === category)?.id ?? (own || NOTHING)
}

/** What is too new for this version counts as nothing. */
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

/** By category; some of it may still be loading. Each totem has a record of its own. */
let worn: Partial<Record<TotemCustomizationCategory, string>> = {}

const putOn = async ({ category, show }: (typeof wardrobe)[number], itemId: string) => {
  await show(nameOf(category, itemId))
  setLoadState(itemId, LoadState.Fulfilled)
}

/** What belongs together is seen together, when all of it has loaded. By then it may not be wanted, or the totem be gone. */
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

/** Whatever the totem tried on has to go, also what is still on its way. */
const leaveFittingRoom = () => {
  UnityRoomsController.removeRoomIfApplied()
  for (const piece of wardrobe) {
    const itemId = wantedItem(piece.category)
    worn[piece.category] = itemId
    void putOn(piece, itemId)
  }
}

/** Elsewhere the totem has no room, and a smaller view under a list would show its edges. */
const wantedRoom = () =>
  isListOverScene$.value || unityViewService.getPosition() === NavBar ? NOTHING : wantedItem(Rooms)

const showRoom = async ({ itemId }: { itemId: string }) => {
  setLoadState(itemId, LoadState.Pending)
  await UnityRoomsController.setRoom(nameOf(Rooms, itemId) as RoomName)
  setLoadState(itemId, LoadState.Fulfilled)
}

/** Dresses the 3D totem in what it wears, as soon as that changes, and puts its room around it. */
export const UnityCustomization = createService(() => {
  const position$ = unityViewService.onGetNewCoordinates().pipe(
    map(({ position }) => position),
    distinctUntilChanged(),
  )
  const fromShop$ = position$.pipe(
    pairwise(),
    filter(([before]) => before === ShopTotemCustomization),
  )
  /** Tells once of what changes together. */
  const look$ = merge(
    position$,
    isListOverScene$,
    context.currentUser.selectors.totem$,
    context.shop.selectors.appliedCustomizationItems$,
  ).pipe(auditTime(0, asapScheduler))
  const room$ = look$.pipe(
    map(() => ({ itemId: wantedRoom(), position: unityViewService.getPosition() })), // each place puts up its own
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
