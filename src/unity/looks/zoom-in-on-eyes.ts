import { asapScheduler, auditTime, combineLatest, distinctUntilChanged, map, pairwise, startWith } from 'rxjs'
import { context } from '@/context'
import { TabTitle, TotemCustomizationTabs } from '@/core/enums'
import { UnityManager } from '@/engine/unity-manager'
import { UnityCameraManager } from '../room/unity-camera-manager'
import { UnityViewPosition, unityViewService } from '../view/unity-view-service'

const { TotemScreen, ShopTotemCustomization } = UnityViewPosition
const NEAR = 1.5

/** Moves the camera closer to the totem while the user chooses the totem's eyes. */
export const zoomInOnEyes = () => {
  const openCategory$ = combineLatest([
    unityViewService.onGetNewCoordinates(),
    context.currentUser.selectors.activeOutfitsTabName$,
    context.shop.selectors.activeOutfitsTabName$,
  ]).pipe(
    map(([{ position, meta }, ownCategory, shopCategory]) => {
      if (position === ShopTotemCustomization) return shopCategory
      return position === TotemScreen && meta?.totemCustomizationTab === TabTitle.Outfits ? ownCategory : undefined
    }),
    auditTime(0, asapScheduler), // waits, so that the camera moves after all other changes
  )
  return openCategory$.pipe(startWith(undefined), distinctUntilChanged(), pairwise()).subscribe(([before, now]) => {
    if (now === TotemCustomizationTabs.Eyes) void UnityManager.setCameraDistance(NEAR)
    else if (!now || before === TotemCustomizationTabs.Eyes) void UnityCameraManager.resetCamera()
  })
}
