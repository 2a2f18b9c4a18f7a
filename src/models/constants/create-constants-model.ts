import isEqual from 'fast-deep-equal'
import { Subscription } from 'rxjs'
import type { StickerPacks } from '@/api/rest/records'
import { createReducer, createSelectors, createState, createUseCase, LoadState, startActions } from '@/core/framework'
import { Session } from '@/core/session'
import { persisted, StorageKeys } from '@/core/storage'
import { type CatalogueDeps, createCatalogueFetch } from '@/models/catalogue/create-catalogue'
import { stopwords } from '@/resources/catalogues/stop-words'
import { apiGetIcebreakersConfig, apiGetStickersConfig, apiGetStopwords, type Icebreaker } from './constants-api'

interface Constants {
  /** Words that aren't allowed in names and profiles. */
  stopwords: readonly string[]
  icebreakersConfig: readonly Icebreaker[]
  icebreakersPrideConfig: readonly Icebreaker[]
  stickersConfig: StickerPacks
}

const unread = {
  stopwordsLoadState: LoadState.Initial,
  icebreakersConfigLoadState: LoadState.Initial,
  stickersConfigLoadState: LoadState.Initial,
}

type ConstantsState = Constants & typeof unread

const builtIn: Constants = { stopwords, icebreakersConfig: [], icebreakersPrideConfig: [], stickersConfig: {} }

const { action: fetchStopwordsAction } = createUseCase(
  'constants.fetch-stop-words',
  createCatalogueFetch(apiGetStopwords),
)
const { action: fetchIcebreakersConfigAction } = createUseCase(
  'constants.fetch-icebreakers-config',
  createCatalogueFetch(apiGetIcebreakersConfig),
)
const { action: fetchStickersConfigAction } = createUseCase(
  'constants.fetch-stickers-config',
  createCatalogueFetch(apiGetStickersConfig),
)

/** The server's lists of stop words, icebreakers and stickers. Each is fetched once per usage session. */
export const createConstantsModel = () => {
  const { seed, storeToPersistence } = persisted<ConstantsState>(StorageKeys.Constants)
  const { subject, stream, current } = createState<ConstantsState>({ ...seed({ ...builtIn, ...unread }), ...unread })
  const update = createReducer(
    'constants.update',
    (state, change: Partial<ConstantsState>): ConstantsState => ({ ...state, ...change }),
    subject,
  )

  /**
   * The functions that a use case needs to fetch one list. Each list has its own load state, so only failed lists are
   * fetched again.
   */
  const depsOf = (loadState: keyof typeof unread): CatalogueDeps<Constants> => ({
    getState: () => ({ loadState: subject.value[loadState] }),
    setLoadState: (label, value) => update(label, { [loadState]: value }),
    setConfig: (label, content) => {
      update(label, content)
      storeToPersistence(subject.value)
    },
    onFailure: (label) => update(label, { [loadState]: LoadState.Rejected }),
  })
  const running = new Subscription()
  running.add(startActions(depsOf('stopwordsLoadState'), { fetchStopwords: fetchStopwordsAction }))
  running.add(
    startActions(depsOf('icebreakersConfigLoadState'), { fetchIcebreakersConfig: fetchIcebreakersConfigAction }),
  )
  running.add(startActions(depsOf('stickersConfigLoadState'), { fetchStickersConfig: fetchStickersConfigAction }))
  running.add(Session.begun$.subscribe(() => update('session', unread)))

  return {
    store: { constants: current, constants$: stream },
    selectors: createSelectors(
      subject,
      {
        stopwords: ({ stopwords }) => stopwords,
        icebreakersConfig: ({ icebreakersConfig }) => icebreakersConfig,
        icebreakersPrideConfig: ({ icebreakersPrideConfig }) => icebreakersPrideConfig,
        stickersConfig: ({ stickersConfig }) => stickersConfig,
      },
      { isEqual },
    ),
    actions: {
      fetchStopwords: fetchStopwordsAction,
      fetchIcebreakersConfig: fetchIcebreakersConfigAction,
      fetchStickersConfig: fetchStickersConfigAction,
    },
    dispose: () => running.unsubscribe(),
  }
}
