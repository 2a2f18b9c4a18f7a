import type { UserSettings } from '@/api/rest/records'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createUseCase } from '@/core/framework'
import { createOptimisticEditUseCase, retryStrategyForEdits } from './edits'

export const { action: updateSettingsAction } = createUseCase(
  'current-user.update-settings',
  createOptimisticEditUseCase(
    (settings: UserSettings) => ({ settings }),
    async (settings, { deps, label, request }) => {
      if (!deps.getState().edits.settings) return
      await request((me) => deps.apiPutUserSettings(me, settings), retryStrategyForEdits)
      deps.settle(label, { settings })
      deps.persist()
      Annals.trackEvent(AnnalsEvents.SetVisibilitySettings, settings)
    },
  ),
)
