import { type ActionOptions, createUseCase, LoadState } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import { preloadImages } from '@/platform/preload-images'
import type { TotemsDeps } from '../totems-reducers'
import { catalogueOf, storeToPersistence } from '../totems-state'

/** Reads the catalogue of totems and outfits, once while the application runs. */
export const { action: fetchTotemsConfigAction } = createUseCase(
  'totems.fetch-totem-configs',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<TotemsDeps>) => {
    if (deps.getState().configLoadState === LoadState.Fulfilled) return
    deps.setConfigLoadState(label, LoadState.Pending)

    const answer = await request(deps.apiGetTotemsConfig)
    preloadImages(answer.totems.map(({ image }) => image))
    deps.setTotemsConfig(label, { ...catalogueOf(answer), configLoadState: LoadState.Fulfilled })
    storeToPersistence(deps.getState())
  }),
)
