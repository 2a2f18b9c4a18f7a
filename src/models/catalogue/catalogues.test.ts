import { afterEach, beforeEach, expect, it } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { LoadState, outcomeOf } from '@/core/framework'
import { Session } from '@/core/session'
import { getStorage, initialLocalStorage, load, StorageKeys } from '@/core/storage'
import { createBadgesModel } from '@/models/badges/create-badges-model'
import { createInterestTagsModel } from '@/models/interest-tags/create-interest-tags-model'
import { createPronounsModel } from '@/models/pronouns/create-pronouns-model'
import { pronouns as builtIn } from '@/resources/catalogues/people'
import type { BackEnd } from '../../../server/back-end'
import { interestsConfig, pronounsConfig } from '../../../server/catalogues/people-lists'

const request = { path: '/users/pronouns/config' }
const ofBackEnd = { nouns: ['thon'], affiliations: ['thons'] }

let backEnd: BackEnd
let model: ReturnType<typeof createPronounsModel>
const fetch = () => outcomeOf(model.actions.fetchPronounsConfig, undefined)
const held = () => model.store.pronouns.state

beforeEach(async () => {
  backEnd = await connectToBackEnd()
  pronounsConfig.pronouns = ofBackEnd
  model = createPronounsModel()
})
afterEach(async () => {
  model.dispose()
  pronounsConfig.pronouns = builtIn
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
  await backEnd.close()
})

it('a catalogue is fetched only once per usage session', async () => {
  expect(held()).toMatchObject(builtIn)
  await fetch()
  await fetch()
  expect(held()).toEqual({ ...ofBackEnd, loadState: LoadState.Fulfilled })
  expect(backEnd.requests.find(request)).toHaveLength(1)

  Session.restore({ [StorageKeys.Session]: Session.session + 1 })
  expect(held()).toEqual({ ...ofBackEnd, loadState: LoadState.Initial })
  await fetch()
  expect(backEnd.requests.find(request)).toHaveLength(2)

  await load(StorageKeys.PronounsConfig)
  await getStorage()
  const next = createPronounsModel()
  expect(next.store.pronouns.state).toEqual({ ...ofBackEnd, loadState: LoadState.Initial })
  next.dispose()
})

it('a catalogue keeps its values when a fetch fails or returns an empty list', async () => {
  backEnd.faults.fail(request, 500, 1)
  expect(await fetch()).toBe('failed')
  expect(held()).toMatchObject({ ...builtIn, loadState: LoadState.Rejected, error: expect.any(String) })

  pronounsConfig.pronouns = { nouns: [], affiliations: [] }
  expect(await fetch()).toBe('failed')
  expect(held()).toMatchObject(builtIn)

  pronounsConfig.pronouns = ofBackEnd
  expect(await fetch()).toBe('done')
  expect(held()).toEqual({ ...ofBackEnd, loadState: LoadState.Fulfilled })
})

it('lists all badges, and lists each interest only once', async () => {
  await signIn()
  const [badges, interestTags] = [createBadgesModel(), createInterestTagsModel()]
  interestsConfig.interests.push('Music')
  await outcomeOf(badges.actions.fetchBadgesConfig, undefined)
  await outcomeOf(interestTags.actions.fetchInterestTagsConfig, undefined)
  interestsConfig.interests.pop()

  const { badgesIds, catalogue } = badges.selectors
  expect(catalogue.badgesArray.map(({ badgeId }) => badgeId)).toEqual(badgesIds)
  expect(badges.selectors.badges['swipe25-justStarting']?.imageUrl).toMatch(/^http.*\.png$/)
  expect(interestTags.selectors.tags.filter((tag) => tag === 'Music')).toHaveLength(1)
  for (const { dispose } of [badges, interestTags]) dispose()
})
