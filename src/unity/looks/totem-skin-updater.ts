import { combineLatest, distinctUntilChanged, map, switchMap } from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { promisifyAction } from '@/core/framework'
import { getUnitySkinName, UnitySkins } from '@/engine/looks'
import { UnityManager } from '@/engine/unity-manager'

/** Updates the totem's skin, a complete look. Only for users who can't combine single items. */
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
