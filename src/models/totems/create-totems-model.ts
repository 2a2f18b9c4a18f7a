import isEqual from 'fast-deep-equal'
import { messageOf } from '@/core/errors'
import { createSelectors, createState, startActions } from '@/core/framework'
import { type TotemsApi, totemsApi } from './totems-api'
import { createTotemsReducers, type TotemsDeps } from './totems-reducers'
import { restoredTotems } from './totems-state'
import { fetchTotemStatesConfigAction } from './use-cases/fetch-totem-states-config'
import { fetchTotemsConfigAction } from './use-cases/fetch-totems-config'

/** The catalogue of totems: their kinds, what they can wear, and how much their need bars hold. */
export const createTotemsModel = (restApi: TotemsApi = totemsApi) => {
  const { subject, stream, current } = createState(restoredTotems())
  const reducers = createTotemsReducers(subject)
  const deps: TotemsDeps = {
    ...restApi,
    ...reducers,
    getState: () => subject.value,
    onFailure: (label, error) => reducers.setError(label, { error: messageOf(error) }),
  }
  const actions = { fetchTotemsConfig: fetchTotemsConfigAction, fetchTotemStatesConfig: fetchTotemStatesConfigAction }
  const running = startActions(deps, actions)

  return {
    store: { totems: current, totems$: stream },
    selectors: createSelectors(
      subject,
      {
        totems: ({ totems }) => totems,
        totemById: ({ totems }, totemId) => totems[totemId],
        customizations: ({ customizations }) => customizations,
        customizationsById: ({ customizationsById }) => customizationsById,
        newSkins: ({ newSkins }) => newSkins,
        newSkinsById: ({ newSkinsById }) => newSkinsById,
        totemProgressBars: ({ totemProgressBars }) => totemProgressBars,
      },
      { isEqual },
    ),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
