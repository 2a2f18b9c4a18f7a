import type { QuizAnswers, QuizQuestion, QuizResult } from '@/api/rest/records'
import { LoadState } from '@/core/framework'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'

export type QuizResultEntry = QuizAnswers['result'][number]
export type ProcessedQuizResult = QuizResult

/** The user's input on a question's screen: the chosen answers, or the position of a slider. */
export type TemporaryAnswer = number[] | number

export interface QuizState {
  questions: QuizQuestion[]
  result: QuizResultEntry[]
  error: string | null
  processedResult: ProcessedQuizResult | null
  questionsLoadState: LoadState
  temporaryAnswers: Record<number, TemporaryAnswer>
}

/** In ms. If the server needs more time to process or save a quiz result, the request counts as failed. */
export const QUIZ_RESULT_TIME_LIMIT = 45_000

const emptyQuiz: QuizState = {
  questions: [],
  result: [],
  error: null,
  processedResult: null,
  questionsLoadState: LoadState.Initial,
  temporaryAnswers: {},
}

const isResult = (value: unknown): value is QuizResultEntry[] =>
  Array.isArray(value) && value.every((entry) => isRecord(entry) && Array.isArray(entry.answerIds))

const isProcessedResult = (value: unknown): value is ProcessedQuizResult => isRecord(value) && 'totemId' in value

const isTemporaryAnswers = (value: unknown): value is QuizState['temporaryAnswers'] => isRecord(value)

const storedOr = <T>(key: StorageKeys, isUsable: (value: unknown) => value is T, otherwise: T) => {
  const stored = initialLocalStorage[key]
  return isUsable(stored) ? stored : otherwise
}

export const restoreQuiz = (): QuizState => ({
  ...emptyQuiz,
  result: storedOr(StorageKeys.QuizResult, isResult, emptyQuiz.result),
  processedResult: storedOr<ProcessedQuizResult | null>(StorageKeys.QuizProcessedResult, isProcessedResult, null),
  temporaryAnswers: storedOr(StorageKeys.QuizTemporaryAnswers, isTemporaryAnswers, emptyQuiz.temporaryAnswers),
})

/** Returns the user's answers to a question. Removes answers that the question no longer offers. */
const entryFor = ({ id, answers }: QuizQuestion, held: QuizResultEntry[]): QuizResultEntry => {
  const answered = held.find(({ questionId }) => questionId === id)?.answerIds ?? []
  return { questionId: id, answerIds: answered.filter((answerId) => answers.some((answer) => answer.id === answerId)) }
}

export const setQuizQuestions = (state: QuizState, questions: QuizQuestion[]): QuizState => ({
  ...state,
  questions,
  result: questions.map((question) => entryFor(question, state.result)),
  questionsLoadState: LoadState.Fulfilled,
})

export const setQuizResult = (state: QuizState, entry: QuizResultEntry): QuizState => {
  const isKnown = state.result.some(({ questionId }) => questionId === entry.questionId)
  const result = state.result.map((held) => (held.questionId === entry.questionId ? entry : held))
  return { ...state, result: isKnown ? result : [...result, entry] }
}

export const setProcessedQuizResult = (state: QuizState, processedResult: ProcessedQuizResult): QuizState => ({
  ...state,
  processedResult,
})

export const setError = (
  state: QuizState,
  failure: Partial<Pick<QuizState, 'error' | 'questionsLoadState'>>,
): QuizState => ({ ...state, ...failure })

export const setLoadState = (state: QuizState, questionsLoadState: LoadState): QuizState => ({
  ...state,
  questionsLoadState,
})

export const setTemporaryAnswer = (
  state: QuizState,
  { questionId, answer }: { questionId: number; answer: TemporaryAnswer },
): QuizState => ({ ...state, temporaryAnswers: { ...state.temporaryAnswers, [questionId]: answer } })

/** Removes the temporary answers and the processed result, but keeps the answers in `result`. */
export const resetTemporaryAnswers = (state: QuizState): QuizState => ({
  ...state,
  processedResult: null,
  temporaryAnswers: {},
})

/** Removes the user's answers and result. The questions stay, because they are the same for all users. */
export const removeUserData = ({ questions, questionsLoadState }: QuizState): QuizState => ({
  ...emptyQuiz,
  questions,
  questionsLoadState,
})
