import isEqual from 'fast-deep-equal'
import {
  asapScheduler,
  auditTime,
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  finalize,
  interval,
  map,
  startWith,
  switchMap,
  tap,
} from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { getServerDate } from '@/core/server-time'
import { SECOND } from '@/core/utilities/duration'
import { UnityItemsMapper } from '@/engine/items-mapper'
import type { RoomItem } from '@/engine/room-items'
import { unityViewService } from '../view/unity-view-service'
import { isTreatsTabOpen } from './can-show-room-item'
import { getStoredRoomLayout, storeRoomLayout } from './stored-room-layout'
import { type RoomItemCounts, UnityPositionController } from './unity-position-controller'

const UPDATE_INTERVAL = 20 * SECOND

/** Emits how many items of each kind the eaten treats put into the totem's room. */
const counts$ = () =>
  combineLatest([context.currentUser.selectors.treats$, interval(UPDATE_INTERVAL).pipe(startWith(0))]).pipe(
    map(([{ activities }]) => {
      const counts: RoomItemCounts = {}
      for (const { id, expiration } of activities) {
        const item = UnityItemsMapper.mapMobileItemToUnity(id)
        if (item && Date.parse(expiration) > getServerDate()) counts[item] = (counts[item] ?? 0) + 1
      }
      return counts
    }),
    distinctUntilChanged(isEqual),
  )

const { initialize, removeAndCreateSameItem, setItems, getActivePositions } = UnityPositionController

/** Shows an item in the room for each kind of eaten treat, until the treat's effect ends. */
const furnish = () => {
  let before: RoomItemCounts | undefined
  return counts$().pipe(
    tap((counts) => {
      if (!before) initialize(getStoredRoomLayout(counts))
      for (const [item, count] of Object.entries(before ?? {}))
        if ((counts[item as RoomItem] ?? 0) > count) removeAndCreateSameItem(item as RoomItem)
      setItems(counts)
      storeRoomLayout(getActivePositions())
      before = counts
    }),
    finalize(() => setItems()),
  )
}

/** Shows the items of eaten treats in the totem's room while the list of treats is open. */
export const TreatsInRoom = createService(() =>
  unityViewService
    .onGetNewCoordinates()
    .pipe(
      auditTime(0, asapScheduler), // waits, because the open tab is set after the position
      map(isTreatsTabOpen),
      distinctUntilChanged(),
      switchMap((isShown) => (isShown ? furnish() : EMPTY)),
    )
    .subscribe(),
)
