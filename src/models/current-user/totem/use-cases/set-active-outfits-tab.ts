import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import type { CurrentUserState } from '../../current-user-state'

export const { action: setActiveOutfitsTabAction } = createUseCase(
  'current-user.set-active-outfits-tab',
  latest((tab: Partial<CurrentUserState['activeOutfitsTab']>, { deps, label }: Work<CurrentUserDeps>) =>
    deps.setActiveOutfitsTab(label, tab),
  ),
)
