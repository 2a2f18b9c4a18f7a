import { map } from 'rxjs'
import { api } from '@/api/rest'
import { createSelectors, createUseCase } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createCatalogue, createCatalogueFetch } from '@/models/catalogue/create-catalogue'
import { pronouns as builtIn } from '@/resources/catalogues/people'

/** Throws if a list is empty, because the user has to choose pronouns in the quiz. */
const usable = ({ nouns, affiliations }: typeof builtIn) => {
  if (nouns.length === 0 || affiliations.length === 0) throw new Error('There are no pronouns')
  return { nouns, affiliations }
}

const apiGetPronounsConfig = () =>
  api
    .user()
    .pronouns.config.get$()
    .pipe(map(({ pronouns }) => usable(pronouns)))

const { action: fetchPronounsConfigAction } = createUseCase(
  'pronouns.fetch-pronouns-config',
  createCatalogueFetch(apiGetPronounsConfig),
)

/** The pronouns that the user can choose from. */
export const createPronounsModel = () => {
  const actions = { fetchPronounsConfig: fetchPronounsConfigAction }
  const { subject, stream, current, dispose } = createCatalogue({
    name: 'pronouns',
    storageKey: StorageKeys.PronounsConfig,
    builtIn,
    actions,
  })
  return {
    store: { pronouns: current, pronouns$: stream },
    selectors: createSelectors(subject, {
      nouns: ({ nouns }) => nouns,
      affiliations: ({ affiliations }) => affiliations,
    }),
    actions,
    dispose,
  }
}
