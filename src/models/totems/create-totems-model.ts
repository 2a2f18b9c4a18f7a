import isEqual from 'fast-deep-equal'
import { map, tap } from 'rxjs'
import { api } from '@/api/rest'
import type { TotemsConfig } from '@/api/rest/records'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { getConfiguredHost } from '@/core/configuration'
import { createSelectors, createUseCase } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createCatalogue, createCatalogueFetch, createPartialCatalogueFetch } from '@/models/catalogue/create-catalogue'
import { preloadImages } from '@/platform/pictures/preload-images'
import { createTotemsConfig } from '@/resources/catalogues/totems-config'
import { type TotemCatalogue, toTotemCatalogue } from './totems-config'

const hasTotems = (answer: TotemsConfig) => answer.totems.length > 0

const apiGetTotemsConfig = () =>
  api.totems.config.get$().pipe(
    withNetworkTimeout(hasTotems),
    tap(({ totems }) => preloadImages(totems.map(({ image }) => image))),
    map(toTotemCatalogue),
  )

const apiGetTotemStatesConfig = () =>
  api.totems.state.config
    .get$()
    .pipe(map(({ states }) => ({ totemProgressBars: Object.fromEntries(states.map((state) => [state.type, state])) })))

const actions = {
  fetchTotemsConfig: createUseCase(
    'totems.fetch-totem-configs',
    createCatalogueFetch<TotemCatalogue>(apiGetTotemsConfig),
  ).action,
  fetchTotemStatesConfig: createUseCase(
    'totems.fetch-totem-states-config',
    createPartialCatalogueFetch<TotemCatalogue>(apiGetTotemStatesConfig),
  ).action,
}

const builtIn = (): TotemCatalogue => ({
  customizations: {},
  customizationsById: {},
  newSkins: [],
  newSkinsById: {},
  totemProgressBars: {},
  ...toTotemCatalogue(createTotemsConfig(getConfiguredHost('resources'))),
})

/** The catalogue of totems: their kinds, what they can wear, and the limits of their needs, such as the appetite. */
export const createTotemsModel = () => {
  const { subject, stream, current, dispose } = createCatalogue({
    name: 'totems',
    storageKey: StorageKeys.Totems,
    builtIn: builtIn(),
    actions,
  })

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
    dispose,
  }
}
