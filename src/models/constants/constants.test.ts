import { afterEach, beforeEach, expect, it } from 'vitest'
import { LoadState, outcomeOf } from '@/core/framework'
import { Session } from '@/core/session'
import { getStorage, load, StorageKeys } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import { stopwordsConfig } from '../../../server/catalogues/people-lists'
import { createConstantsModel } from './create-constants-model'

const icebreakers = { path: '/users/icebreakers/config' }

let model: ReturnType<typeof createConstantsModel>
beforeEach(() => {
  model = createConstantsModel()
})
afterEach(() => model.dispose())

const fetchIcebreakers = () => outcomeOf(model.actions.fetchIcebreakersConfig, undefined)

it('fetches a list of constants only once per usage session', async () => {
  await Promise.all([fetchIcebreakers(), outcomeOf(model.actions.fetchStickersConfig, undefined)])
  await fetchIcebreakers()
  expect(testSession.backEnd.requests.find(icebreakers)).toHaveLength(1)
  const { icebreakersConfig, icebreakersPrideConfig, stickersConfig } = model.selectors
  expect(icebreakersConfig[0]).toEqual({ id: '1', text: 'Best snack ever?' })
  expect(icebreakersPrideConfig).toEqual([])
  expect(stickersConfig.rainbow).toContain('hi.png')

  Session.restore({ [StorageKeys.Session]: Session.session + 1 })
  await load(StorageKeys.Constants)
  await getStorage()
  const next = createConstantsModel()
  expect(next.store.constants.state).toEqual({
    ...model.store.constants.state,
    icebreakersConfigLoadState: LoadState.Initial,
    stickersConfigLoadState: LoadState.Initial,
  })
  next.dispose()
})

it('keeps the loaded lists when a later fetch fails or returns an empty list', async () => {
  await fetchIcebreakers()
  const held = model.selectors.icebreakersConfig
  Session.restore({ [StorageKeys.Session]: Session.session + 1 })
  testSession.backEnd.faults.fail(icebreakers, 500, 1)
  expect(await fetchIcebreakers()).toBe('failed')
  expect(model.selectors.icebreakersConfig).toBe(held)
  expect(await fetchIcebreakers()).toBe('done')

  const { stopwords } = stopwordsConfig
  stopwordsConfig.stopwords = []
  await outcomeOf(model.actions.fetchStopwords, undefined)
  stopwordsConfig.stopwords = stopwords
  expect(model.selectors.stopwords).toEqual(stopwords)
})
