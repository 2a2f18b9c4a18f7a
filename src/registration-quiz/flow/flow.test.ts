import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import { connectToBackEnd } from '@/api/testing/back-end'
import { shortenRetryPauses } from '@/api/testing/shorten-retry-pauses'
import { context } from '@/context'
import { Annals } from '@/core/analytics'
import { StorageKeys, store } from '@/core/storage'
import { loginState } from '@/models/auth/login-state'
import { useAuthInitialRoute, useInitialRoute } from '@/navigation/use-initial-route'
import type { BackEnd } from '../../../server/back-end'
import { onComplete, onGoBackHandler } from './on-complete'
import { QuizFillingHelper } from './quiz-filling-helper'
import { isProgressBarVisible, progressCalculator, quizSteps } from './quiz-steps'

const newcomer = { email: 'newcomer@example.org', password: 'secret1' }
const navigation = { replace: vi.fn() }
let backEnd: BackEnd

const step = () => context.registrationStep.store.registrationStep
const questionsLoaded = async () => {
  context.quiz.actions.fetchQuizQuestions()
  await vi.waitFor(() => expect(context.quiz.selectors.questions).toHaveLength(14))
}
const resultKnown = () =>
  new Promise<void>((goNext) => {
    context.quiz.actions.processQuizResult({ result: context.quiz.selectors.result, goNext })
  })

beforeAll(async () => {
  backEnd = await connectToBackEnd()
  Annals.start({ api, marketing: { trackEvent: () => {}, setCustomerUserId: () => {} } })
})
afterAll(() => backEnd.close())
beforeEach(async () => {
  navigation.replace.mockClear()
  await questionsLoaded()
})
afterEach(() => {
  backEnd.faults.clear()
  context.auth.actions.logout()
  context.registrationStep.actions.reset()
})

it('opens all quiz steps in the right order', () => {
  const forth: string[] = ['NameQuestion']
  for (let next = quizSteps.NameQuestion?.next; next && next !== 'App'; next = quizSteps[next]?.next) forth.push(next)
  expect(forth).toHaveLength(19)
  expect(forth.slice(-4)).toEqual(['MusicArtistQuestion', 'ResultsLoader', 'QuizResults', 'SignUpAndSave'])

  const back: string[] = ['MusicArtistQuestion']
  for (let last = quizSteps.MusicArtistQuestion?.back; last; last = quizSteps[last]?.back) back.push(last)
  expect(back.reverse()).toEqual(['Initial', ...forth.slice(0, 16)])

  expect(forth.filter(isProgressBarVisible)).toEqual(forth.slice(0, 16))
  expect(
    ['NameQuestion', 'WelcomeApp', 'MusicArtistQuestion', 'SignUpAndSave', 'RestartQuizModal'].map(progressCalculator),
  ).toEqual([0.0625, 0.125, 1, 1.25, undefined])
})

it('returns the question and answers of a quiz screen', () => {
  const { getQuestionParamsForRoute } = QuizFillingHelper
  const food = getQuestionParamsForRoute('FoodQuestion')
  expect(food.questionId).toBe(1)
  expect(food.answers[0]?.image).toMatch(/\.png$/)
  const colors = getQuestionParamsForRoute('DescribesYouQuestion').answers.map(({ textColor }) => textColor)
  expect(colors).toEqual(['#24FF61', '#F200F7', '#00D9F7', '#F7ED00'])
  expect(getQuestionParamsForRoute('NameQuestion')).toEqual({ answers: [] })
})

describe('a visitor', () => {
  it('continues the quiz at the first question without an answer', async () => {
    store(StorageKeys.UserName, 'Nina')
    store(StorageKeys.Pronouns, ['she'])
    await onComplete(navigation, 'NameQuestion')
    await onComplete(navigation, 'PronounsQuestion')
    await onComplete(navigation, 'SelfDescriptionQuestion', { questionId: 3, answerIds: [33, 31] })

    expect(navigation.replace).toHaveBeenLastCalledWith('HeadOrHeartQuestion')
    expect(useAuthInitialRoute()).toEqual(['RegistationQuiz', 'HeadOrHeartQuestion'])
    const reports = () => backEnd.requests.find({ path: '/annals/quizstep' }).map(({ body }) => body)
    await vi.waitFor(() => expect(reports()).toHaveLength(3))
    const [first, second] =
      context.quiz.selectors.questions[2]?.answers.filter((_, position) => position % 2 === 0) ?? []
    expect(reports()[2]).toMatchObject({
      step: 5,
      name: 'Nina',
      pronouns: ['she'],
      soundsLikeYou: [first?.text, second?.text],
      artist: null,
    })
  })

  it('sees the first screen at the next launch if they have left the quiz', () => {
    onGoBackHandler(navigation, 'PronounsQuestion')
    expect(navigation.replace).toHaveBeenLastCalledWith('NameQuestion', { goBackProp: true })
    expect(step()).toBe('NameQuestion')

    onGoBackHandler(navigation, 'NameQuestion')
    expect(navigation.replace).toHaveBeenLastCalledWith('Initial')
    expect(useAuthInitialRoute()).toEqual(['Initial'])

    onGoBackHandler(navigation, 'QuizResults')
    expect(navigation.replace).toHaveBeenCalledTimes(2)
  })
})

it('saves a signed-in user’s quiz result before the feed opens', async () => {
  context.auth.actions.signInByEmail(newcomer)
  await vi.waitFor(() => expect(loginState.isLoggedIn).toBe(true))
  context.registrationStep.actions.setRegistrationStep('FoodQuestion')
  expect(useInitialRoute()).toEqual(['RegistationQuiz', 'FoodQuestion'])

  await onComplete(navigation, 'WelcomeApp')
  expect(navigation.replace, 'without a name').toHaveBeenLastCalledWith('NameQuestion')
  context.currentUser.actions.actualizeUser({ user: { name: 'Nina' } })
  await onComplete(navigation, 'WelcomeApp')
  expect(navigation.replace).toHaveBeenLastCalledWith('PronounsQuestion')

  await resultKnown()
  expect(await onComplete(navigation, 'QuizResults')).toBe(true)

  const account = backEnd.world.users.get(context.auth.selectors.userId)
  expect(account?.totem?.id).toBe(context.quiz.selectors.processedResult?.totemId)
  expect(context.currentUser.selectors.mentalAge).toBe(account?.mentalAge)
  expect(navigation.replace).toHaveBeenCalledWith('App', { screen: 'SwipesTab' })
  expect(useInitialRoute()).toEqual(['App'])
})

it('saves a signed-in user’s quiz result even if responses get lost', async () => {
  shortenRetryPauses()
  context.auth.actions.signInByEmail(newcomer)
  await vi.waitFor(() => expect(loginState.isLoggedIn).toBe(true))
  const account = backEnd.world.users.get(context.auth.selectors.userId)
  if (!account) throw new Error('The newcomer is missing')
  Object.assign(account, { totem: undefined, knownTotems: [] })
  store(StorageKeys.Pronouns, ['they'])
  await resultKnown()
  backEnd.faults.loseAnswer({ method: 'POST', path: /\/(result|known)$/ })
  backEnd.faults.fail({ method: 'POST', path: /\/known$/ }, 503, 2)

  expect(await onComplete(navigation, 'QuizResults')).toBe(true)
  await vi.waitFor(() => expect(account).toMatchObject({ pronouns: ['they'], knownTotems: { length: 2 } }))
})
