import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import { parseDailyReward, parseTreatConfig } from '@/api/rest/records'
import { DailyRewardStatus } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { initialLocalStorage, load, StorageKeys } from '@/core/storage'
import { listOf } from '@/core/utilities/parsing'
import { signedOut$ } from '@/models/auth/auth-news'
import { treatsConfig } from '@/resources/catalogues/treats'
import { giveOutfit } from '../../../server/world/wallet'
import { BenefitsError, toDailyRewards, toTreatCatalogue } from './benefits-state'
import { createTestShopper } from './testing/test-shopper'

let shopper: Awaited<ReturnType<typeof createTestShopper>>
beforeEach(async () => {
  shopper = await createTestShopper()
})
afterEach(async () => {
  wsEvents.stop()
  await shopper.leave()
})

const benefits = () => shopper.benefits.selectors
const actions = () => shopper.benefits.actions
const owns = (itemId: string) => benefits().userTotemCustomizationsById[itemId]?.available

describe('the packages in the shop', () => {
  it('are the built-in ones until the first fetch has succeeded', async () => {
    const builtIn = benefits().packages['leaves-100']?.price
    shopper.backEnd.world.offers.set('leaves-100', { price: 7 }).set('leaves-500', { availableUntil: '2020-01-01' })
    await outcomeOf(actions().fetchBenefits, undefined)
    expect([builtIn, benefits().packages['leaves-100']?.price]).toEqual([50, 7])
    expect(benefits().packagesIds).not.toContain('leaves-500')

    shopper.backEnd.faults.fail({ path: /packages/ }, 500, 1)
    expect(await outcomeOf(actions().fetchBenefits, undefined)).toBe('failed')
    expect(benefits().packages['leaves-100']?.price).toBe(7)
  })
})

it('the list of daily rewards is undefined until it was fetched', async () => {
  shopper.backEnd.faults.alter({ path: /rewards\/daily/ }, () => ({ rewards: [] }))
  expect(benefits().dailyRewardsIds).toBeUndefined()
  await outcomeOf(actions().fetchDailyRewards, undefined)
  expect(benefits().dailyRewardsIds).toEqual([])
})

describe('the list of the user’s items', () => {
  const outfits = { path: /totems\/outfits/ }

  it('is fetched again after the first fetch has failed', async () => {
    shopper.backEnd.faults.fail(outfits, 500, 1)
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
    const read = outcomeOf(actions().fetchUserTotemCustomizations, undefined)
    while (!shopper.backEnd.requests.find(outfits)[0]?.status) await new Promise(setImmediate)
    for (let turn = 0; turn < 50; turn += 1) await new Promise(setImmediate)
    expect(benefits().customizationPrices).toMatchObject({ owned: {}, isOwnershipKnown: false })

    vi.advanceTimersByTime(3000)
    vi.useRealTimers()
    expect(await read).toBe('done')
    expect(benefits().customizationPrices.isOwnershipKnown).toBe(true)
  })

  it('keeps an item from a server event when an older response arrives', async () => {
    await shopper.lookAround()
    shopper.backEnd.faults.delay(outfits, 50)
    const { ownedItems } = shopper.me
    const read = outcomeOf(actions().fetchUserTotemCustomizations, undefined)
    giveOutfit(shopper.backEnd.world, shopper.me, 'eyes-neon', 'eye')
    await vi.waitFor(() => expect(owns('eyes-neon')).toBe(true))
    ownedItems.length = 0
    await read
    expect([owns('eyes-neon'), owns('eyes-evil'), owns('eyes-blue')]).toEqual([true, false, true])

    initialLocalStorage[StorageKeys.Benefits] = await load(StorageKeys.Benefits)
    expect(initialLocalStorage[StorageKeys.Benefits]).toMatchObject({
      userTotemCustomizationsById: { 'eyes-neon': { available: true } },
    })
  })

  it('is removed when the user signs out', async () => {
    await shopper.lookAround()
    await outcomeOf(actions().fetchDailyRewards, undefined)
    await outcomeOf(actions().getBenefit, { benefitType: '500credits' })
    signedOut$.next({ userId: shopper.userId, streamingJWT: '' })
    expect(benefits()).toMatchObject({
      skins: {},
      userTotemCustomizationsById: {},
      benefitCodes: undefined,
      dailyRewards: {},
    })
    expect(benefits().packagesIds).toContain('leaves-100')
  })
})

describe('a daily reward', () => {
  const claims = { method: 'POST', path: /rewards\/daily/ }
  const due = () => Object.values(benefits().dailyRewards).find((reward) => reward?.status === DailyRewardStatus.Grab)
  const statusOf = (rewardId: string) => benefits().dailyRewards[rewardId]?.status
  let rewardId = ''
  beforeEach(async () => {
    await outcomeOf(actions().fetchDailyRewards, undefined)
    rewardId = due()?.id ?? ''
  })

  it('is taken only once, even if the user presses the button twice', async () => {
    const claim = () => outcomeOf(actions().getDailyReward, { rewardId })
    expect(await Promise.all([claim(), claim()])).toEqual(['done', 'abandoned'])
    expect([statusOf(rewardId), shopper.backEnd.requests.find(claims).length]).toEqual([DailyRewardStatus.Mine, 1])
  })

  it('stays available if the request to take it fails', async () => {
    shopper.backEnd.faults.fail(claims, 500, 1)
    expect(await outcomeOf(actions().getDailyReward, { rewardId })).toBe('failed')
    expect(statusOf(rewardId)).toBe(DailyRewardStatus.Grab)

    shopper.me.takenRewards.push(`0/${rewardId}`)
    expect(await outcomeOf(actions().getDailyReward, { rewardId })).toBe('done')
    expect(statusOf(rewardId)).toBe(DailyRewardStatus.Mine)
  })
})

it('ignores invalid treats and invalid daily rewards from the server', () => {
  const [treat] = treatsConfig
  const odd = [null, { id: 'a' }, { ...treat, id: 'b', category: 'sleep' }, { ...treat, id: 'c', name: null }]
  expect(toTreatCatalogue(listOf(parseTreatConfig)([...odd, { ...treat, id: 'whole' }])).consumablesIds).toEqual([
    'whole',
  ])
  expect(toDailyRewards(listOf(parseDailyReward)([null, {}, { id: 'today', image: null }]))).toEqual([
    { id: 'today', day: 0, name: '', description: '', image: '', status: DailyRewardStatus.Surprise, benefits: [] },
  ])
})

it('sets a special error if the user redeems a code twice', async () => {
  const take = () => outcomeOf(actions().getBenefit, { benefitType: '500credits' })
  expect([await take(), await take()]).toEqual(['done', 'failed'])
  expect(benefits().benefitCodes).toEqual(['500credits'])
  expect(shopper.benefits.store.benefits.state.error).toBe(BenefitsError.AlreadyApplied)
})
