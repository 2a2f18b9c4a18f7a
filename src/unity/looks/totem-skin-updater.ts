import { combineLatest, distinctUntilChanged, map, switchMap } from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { promisifyAction } from '@/core/framework'
import { getUnitySkinName, UnitySkins } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'

/** Where there are no outfits: has the 3D totem in its skin, also when that has changed while the totem was made. */
export const TotemSkinUpdater = createService(() =>
  combineLatest([context.currentUser.selectors.totem$, context.totems.selectors.totems$])
    .pipe(
      map(([totem, totems]) => totems[totem?.totemId ?? '']?.skins[totem?.skinId ?? '']?.name),
      map((name) => getUnitySkinName(name) ?? UnitySkins.Default),
      distinctUntilChanged(),
      switchMap(async (unitySkinName) => {
        await promisifyAction(context.unity.actions.preloadSkin, { unitySkinName })
        return unitySkinName
      }),
    )
    .subscribe(UnityManager.setSkin),
)
