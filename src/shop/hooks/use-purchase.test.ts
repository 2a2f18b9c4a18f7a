// @vitest-environment happy-dom
import { act } from 'react'
import { BehaviorSubject, of, Subject } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import { outcomeOf } from '@/core/framework'
import { renderHook } from '@/hooks/testing/render-hook'
import { benefitsApi } from '@/models/benefits/benefits-api'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { createBenefitsModel } from '@/models/benefits/create-benefits-model'
import { builtInOffers } from '@/resources/catalogues/packages'
import { usePurchase } from './use-purchase'

const phone = vi.hoisted(() => ({}) as { benefits: ReturnType<typeof createBenefitsModel> })
vi.mock('@/context', () => ({ context: phone }))

const { Bought, TooFewCoins } = PurchaseOutcome
const eyes = 'outfit-eyes-neon'
const order = (id: string) => [{ id, count: 1 }]
const price = builtInOffers.packages.find(({ id }) => id === eyes)?.price ?? 0

const leaves$ = new BehaviorSubject(0)
let answers: Subject<{ status: number }>[]
let offers: typeof builtInOffers

beforeEach(async () => {
  const stock = () => ({ count$: leaves$, fetch: phone.benefits.actions.fetchSkins })
  const coins = () => ({ ...stock(), count$: new BehaviorSubject(1_000) })
  answers = []
  offers = builtInOffers
  phone.benefits?.dispose()
  phone.benefits = createBenefitsModel(
    {
      getCurrentUserId: () => 'ann',
      stocks: { coins, leaves: stock, invites: stock, superlikes: stock, boosts: stock, treat: stock },
    },
    {
      ...benefitsApi,
      apiGetBenefits: () => of(offers),
      apiGetSkins: () => of([]),
      apiGetUserTotemCustomizations: () => of([]),
      apiPurchase: () => {
        const answer$ = new Subject<{ status: number }>()
        answers.push(answer$)
        return answer$
      },
    },
  )
  await outcomeOf(phone.benefits.actions.fetchBenefits, undefined)
  await outcomeOf(phone.benefits.actions.fetchUserTotemCustomizations, undefined)
})

it('buys only once after two quick presses', async () => {
  const [seller, other] = [renderHook(() => usePurchase()), renderHook(() => usePurchase())]
  await act(async () => {
    const { buy } = seller.now
    const presses = [buy(order('leaves-100'), 50), buy(order('leaves-100'), 50)]
    await vi.waitFor(() => expect(answers).toHaveLength(1))
    answers[0]?.next({ status: 200 })
    leaves$.next(leaves$.value + 100)
    expect((await Promise.all(presses)).map((purchase) => purchase?.outcome)).toEqual([Bought, undefined])
  })
  expect(seller.now.outcome).toBe(Bought)
  expect(other.now).toMatchObject({ isOpen: false, outcome: undefined })

  act(() => seller.now.forget())
  expect(seller.now).toMatchObject({ isOpen: false, outcome: undefined })
})

it('ignores presses right after a price change', async () => {
  const seller = renderHook(() => usePurchase())
  offers = { ...offers, packages: offers.packages.map((offer) => ({ ...offer, price: offer.price + 1 })) }
  await act(() => outcomeOf(phone.benefits.actions.fetchBenefits, undefined))
  await act(() => seller.now.buy(order('leaves-100'), 51))
  expect(answers).toHaveLength(0)

  vi.setSystemTime(Date.now() - 3_600_000)
  act(() => void seller.now.buy(order('leaves-100'), 51))
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  vi.useRealTimers()
})

it('shows a pending purchase when the outfit’s screen opens again', async () => {
  const first = renderHook(() => usePurchase([eyes]))
  act(() => void first.now.buy(order(eyes), price))
  first.leave()

  const next = renderHook(() => usePurchase([eyes]))
  expect(next.now.isOpen).toBe(true)
  await act(() => next.now.buy(order(eyes), price))
  expect(answers).toHaveLength(1)

  await act(async () => answers[0]?.error({ status: 400 }))
  expect(next.now).toMatchObject({ isOpen: false, outcome: TooFewCoins })
})

it('doesn’t buy a look while one of its items is being bought', async () => {
  const look = renderHook(() => usePurchase([eyes, 'outfit-eyes-crush']))
  const part = renderHook(() => usePurchase([eyes]))
  act(() => void part.now.buy(order(eyes), price))
  expect(look.now).toMatchObject({ isOpen: true, outcome: undefined })
  await act(() => look.now.buy([...order(eyes), ...order('outfit-eyes-crush')], 2 * price))
  expect(answers).toHaveLength(1)

  await act(async () => answers[0]?.error({ status: 400 }))
  expect(part.now.outcome).toBe(TooFewCoins)
  expect(look.now).toMatchObject({ isOpen: false, outcome: undefined })
})
