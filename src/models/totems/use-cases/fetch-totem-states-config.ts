import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { TotemsDeps } from '../totems-reducers'
import { storeToPersistence } from '../totems-state'

/** Reads what the need bars can hold. */
export const { action: fetchTotemStatesConfigAction } = createUseCase(
  'totems.fetch-totem-states-config',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<TotemsDeps>) => {
    const { states } = await request(deps.apiGetTotemStatesConfig)
    deps.setTotemStatesConfig(label, Object.fromEntries(states.map((state) => [state.type, state])))
    storeToPersistence(deps.getState())
  }),
)
