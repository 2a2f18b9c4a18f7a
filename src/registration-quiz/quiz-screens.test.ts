// @vitest-environment happy-dom
import { act } from 'react'
import { of, throwError } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { renderHook } from '@/hooks/testing/render-hook'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { useQuizQuestion } from './components/use-quiz-step'
import { useRestartQuizDialog } from './screens/restart-quiz-modal/use-restart-quiz-dialog'
import { useQuizProcessing } from './screens/results-loader/use-quiz-processing'

const processQuizResult = vi.hoisted(() => vi.fn())
const navigation = vi.hoisted(() => ({
  routes: [] as { key: string }[],
  calls: [] as string[],
  params: {},
}))
const note = (call: string) => () => void navigation.calls.push(call)

vi.mock('@/models/quiz/quiz-api', () => ({ quizApi: { processQuizResult } }))
vi.mock('@react-navigation/native', () => ({
  StackActions: {},
  useFocusEffect: () => {},
  useNavigation: () => ({
    getState: () => ({ routes: navigation.routes }),
    goBack: note('closed'),
    reset: note('started over'),
  }),
  useRoute: () => ({ key: 'food', name: RegistrationQuizRoutes.FoodQuestion, params: navigation.params }),
}))

const result = { mentalAge: 24, level: 'purple', totemId: 'lally' }
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  vi.useFakeTimers()
  Object.assign(navigation, { routes: [{ key: 'food' }], calls: [] })
})
afterEach(() => void vi.useRealTimers())

it('accepts only one answer to each quiz question', () => {
  const onComplete = vi.fn()
  navigation.params = { onComplete }
  const question = renderHook(useQuizQuestion)

  navigation.routes = [{ key: 'friends' }]
  expect(question.now.complete([11])).toBe(false)
  navigation.routes = [{ key: 'food' }]
  expect(question.now.complete([12])).toBe(true)
  expect(question.now.complete([13])).toBe(false)

  expect(onComplete.mock.calls.map(([, , answer]) => answer.answerIds)).toEqual([[12]])
})

it('shows the loading animation for at least 3 seconds', async () => {
  processQuizResult.mockReturnValue(of(result))
  const goOn = vi.fn()
  renderHook(() => useQuizProcessing(goOn))

  await pass(2900)
  expect(goOn).not.toHaveBeenCalled()
  await pass(200)
  expect(goOn).toHaveBeenCalledOnce()
})

it('doesn’t open the quiz result if the user has left the loading screen', async () => {
  processQuizResult.mockReturnValue(of(result))
  const goOn = vi.fn()
  const loader = renderHook(() => useQuizProcessing(goOn))

  await pass(1000)
  loader.leave()
  await pass(10_000)

  expect(goOn).not.toHaveBeenCalled()
})

it.each([
  ['fails', () => throwError(() => new Error('no answer'))],
  ['gets no response', () => new Promise(() => {})],
])('shows an error if the request for the quiz result %s', async (_, answer) => {
  processQuizResult.mockImplementation(answer)
  const goOn = vi.fn()
  const loader = renderHook(() => useQuizProcessing(goOn))
  expect(loader.now.hasFailed).toBe(false)
  await pass(60_000)
  expect(loader.now.hasFailed).toBe(true)

  processQuizResult.mockReturnValue(of(result))
  act(() => loader.now.tryAgain())
  expect(loader.now.hasFailed).toBe(false)
  await pass(3100)

  expect(goOn).toHaveBeenCalledOnce()
})

it.each([
  ['restart', 'started over'],
  ['cancel', 'closed'],
] as const)('closes the restart dialog if the user presses "%s"', (way, closing) => {
  navigation.params = { onComplete: note('reported') }
  const sheet = renderHook(useRestartQuizDialog)

  sheet.now[way]()
  sheet.now[way]()
  sheet.now.cancel()

  expect(navigation.calls).toEqual([closing, 'reported'])
})
