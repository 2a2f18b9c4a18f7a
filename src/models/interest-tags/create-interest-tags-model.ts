import { map } from 'rxjs'
import { api } from '@/api/rest'
import { createSelectors, createUseCase } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createCatalogue, createCatalogueFetch } from '@/models/catalogue/create-catalogue'
import { interests as builtInInterests } from '@/resources/catalogues/people'

const apiGetInterestTagsConfig = () =>
  api
    .user()
    .interests.config.list.get$()
    .pipe(map(({ interests }) => ({ tags: [...new Set(interests)] })))

const { action: fetchInterestTagsConfigAction } = createUseCase(
  'interest-tags.fetch-interest-tags-config',
  createCatalogueFetch(apiGetInterestTagsConfig),
)

/** The interests that the user can choose from. */
export const createInterestTagsModel = () => {
  const actions = { fetchInterestTagsConfig: fetchInterestTagsConfigAction }
  const { subject, stream, current, dispose } = createCatalogue({
    name: 'interest-tags',
    storageKey: StorageKeys.InterestTagsConfig,
    builtIn: { tags: builtInInterests },
    actions,
  })
  return {
    store: { interestTags: current, interestTags$: stream },
    selectors: createSelectors(subject, { tags: ({ tags }) => tags }),
    actions,
    dispose,
  }
}
