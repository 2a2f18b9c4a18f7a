import { NEVER, of, throwError } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { QuizQuestion, QuizResult } from '@/api/rest/records'
import { TotemType } from '@/core/enums'
import { LoadState } from '@/core/framework'
import { initialLocalStorage, load, StorageKeys } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { signedInToExistingAccount$, signedOut$ } from '@/models/auth/auth-news'
import { createQuizQuestions } from '@/resources/catalogues/quiz-questions'
import { createQuizModel } from './create-quiz-model'
import { fallBackToBuiltInQuestions, type QuizApi } from './quiz-api'
import { sendQuizResultOnce } from './use-cases/send-quiz-result'

const processed: QuizResult = { totemId: TotemType.Kittysu, mentalAge: 24, level: 'purple' }
const ofBackEnd = createQuizQuestions('https://resources.test/')
const [food] = ofBackEnd

const quizApi: QuizApi = {
  getQuizQuestions: () => of({ questions: ofBackEnd }),
  processQuizResult: () => of(processed),
  sendQuizResult: () => of({ status: 200, response: {}, xhr: { getResponseHeader: () => null } }),
  getTotem: () => of(undefined),
}

let quiz: ReturnType<typeof createQuizModel>
const start = (changes: Partial<QuizApi> = {}) => {
  quiz?.dispose()
  quiz = createQuizModel({ getCurrentUserId: () => 'ann' }, { ...quizApi, ...changes })
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval', 'Date'] })
  start()
})
afterEach(() => {
  vi.useRealTimers()
  for (const key of Object.keys(initialLocalStorage)) delete initialLocalStorage[key]
})

/** Advances the fake clock, and lets promises settle. */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

describe('the quiz questions', () => {
  it.each([
    ['the server doesn’t respond', NEVER],
    ['the server fails', throwError(() => new Error('500'))],
    ['the server sends none', of({ questions: [] as QuizQuestion[] })],
    ['one of them is missing', of({ questions: ofBackEnd.slice(1) })],
    [
      'they have no answers to choose from',
      of({ questions: ofBackEnd.map((question) => ({ ...question, answers: [] })) }),
    ],
  ])('are the built-in ones when %s', async (_, answer$) => {
    start({ getQuizQuestions: () => answer$.pipe(fallBackToBuiltInQuestions) })
    quiz.actions.fetchQuizQuestions()
    await pass(15_000)

    expect(quiz.selectors.questions).toHaveLength(14)
    expect(quiz.selectors.questions[0]?.answers[0]?.meta?.image).not.toContain('resources.test')
    expect(quiz.store.quiz.state).toMatchObject({ questionsLoadState: LoadState.Fulfilled, error: null })
  })

  it('are fetched without losing the user’s stored answers', async () => {
    initialLocalStorage[StorageKeys.QuizResult] = [
      { questionId: 1, answerIds: [12, 99] },
      { questionId: 77, answerIds: [771] },
    ]
    const read = vi.fn(quizApi.getQuizQuestions)
    start({ getQuizQuestions: read })
    quiz.actions.fetchQuizQuestions()
    await pass(0)
    quiz.actions.fetchQuizQuestions()

    expect(read).toHaveBeenCalledOnce()
    expect(quiz.selectors.result).toHaveLength(14)
    expect(quiz.selectors.result.slice(0, 2)).toEqual([
      { questionId: 1, answerIds: [12] },
      { questionId: 2, answerIds: [] },
    ])
  })
})

it('restores the quiz answers after a restart, and removes them when the user signs out', async () => {
  quiz.actions.fetchQuizQuestions()
  await pass(0)
  quiz.actions.setQuizResult({ questionId: 1, answerIds: [11] })
  quiz.actions.setTemporaryAnswer({ questionId: 4, answer: 20 })
  await pass(1000)
  for (const key of [StorageKeys.QuizResult, StorageKeys.QuizTemporaryAnswers])
    initialLocalStorage[key] = await load(key)
  start()
  expect(quiz.selectors.result[0]).toEqual({ questionId: 1, answerIds: [11] })
  expect(quiz.selectors.temporaryAnswers).toEqual({ 4: 20 })

  signedOut$.next({ userId: 'ann', streamingJWT: '' })
  expect(quiz.selectors).toMatchObject({ result: [], temporaryAnswers: {}, processedResult: null })
})

it('removes the previous quiz result when the user starts the quiz again', async () => {
  quiz.actions.processQuizResult({ result: [], goNext: () => {} })
  await pass(1000)
  quiz.actions.resetTemporaryAnswers()
  await pass(1000)
  expect(quiz.selectors.processedResult).toBeNull()
  expect(await load(StorageKeys.QuizProcessedResult)).toBeNull()
})

it('removes the quiz answers when the user signs in to an existing account', async () => {
  quiz.actions.setQuizResult({ questionId: 1, answerIds: [11] })
  quiz.actions.processQuizResult({ result: [], goNext: () => {} })
  await pass(1000)
  signedInToExistingAccount$.next()
  await pass(1000)

  expect(quiz.selectors).toMatchObject({ result: [], processedResult: null })
  for (const key of [StorageKeys.QuizResult, StorageKeys.QuizProcessedResult]) expect(await load(key)).toBeNull()
})

describe('the quiz result', () => {
  it('is requested until the server has sent it, even after a lost response', async () => {
    const answers = [throwError(() => new Error('503')), NEVER]
    const process = () => answers.shift() ?? of(processed)
    const goNext = vi.fn()
    start({ processQuizResult: process })
    quiz.actions.processQuizResult({ result: [{ questionId: food?.id ?? 0, answerIds: [11] }], goNext })
    await pass(20_999)
    expect(goNext).not.toHaveBeenCalled()
    await pass(1)

    expect(goNext).toHaveBeenCalledOnce()
    expect(quiz.selectors.processedResult).toEqual(processed)
  })

  it('isn’t requested again after eleven failed attempts', async () => {
    const process = vi.fn(() => throwError(() => new Error('503')))
    const goNext = vi.fn()
    start({ processQuizResult: process })
    quiz.actions.processQuizResult({ result: [], goNext })
    await pass(30_000)
    expect(process).toHaveBeenCalledTimes(11)
    expect(quiz.store.quiz.state.error).toBe('503')

    quiz.actions.processQuizResult({ result: [], goNext })
    expect(quiz.store.quiz.state.error).toBeNull()
    expect(process).toHaveBeenCalledTimes(12)
  })

  it.each([
    ['accepted', quizApi.sendQuizResult, true, 0],
    ['refused', () => throwError(() => new Error('400')), false, 1],
    ['not accepted in time', () => NEVER, false, 0],
  ])('is sent only once for two simultaneous calls if it is %s', async (_, sendQuizResult, isAccepted, errors) => {
    signedInUserChanged$.next()
    start({ sendQuizResult })
    const onError = vi.fn()
    const send = vi.fn(quiz.actions.sendQuizResult)
    const deliver = () => sendQuizResultOnce(send, { userId: 'ann', result: { ...processed, userId: 'ann' }, onError })
    const delivered = [deliver(), deliver()]
    await pass(45_000)
    expect(await Promise.all(delivered)).toEqual([isAccepted, isAccepted])
    expect(send).toHaveBeenCalledOnce()
    expect(onError).toHaveBeenCalledTimes(errors)
  })
})
