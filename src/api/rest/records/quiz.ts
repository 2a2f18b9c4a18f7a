import type { TotemType } from '@/core/enums'
import {
  enumParser,
  listOf,
  optional,
  parseBoolean,
  parseNumber,
  parseString,
  recordOf,
  responseParser,
  strictListOf,
  withDefault,
} from '@/core/utilities/parsing'
import type { QuizAnswer, QuizQuestion } from '@/resources/catalogues/quiz-questions'
import type { MentalLevel } from './people'

export type { QuizAnswer, QuizQuestion }

const quizAnswer = recordOf<QuizAnswer>({
  id: parseNumber,
  text: parseString,
  ageDifference: withDefault(0, parseNumber),
  meta: optional(recordOf({ image: parseString })),
  totems: optional(listOf(enumParser<TotemType>())),
})

export const parseQuizQuestions = responseParser<{ questions: QuizQuestion[] }>({
  questions: listOf(
    recordOf<QuizQuestion>({
      id: parseNumber,
      order: withDefault(0, parseNumber),
      question: parseString,
      isMultipleAnswers: withDefault(false, parseBoolean),
      answers: strictListOf(quizAnswer),
    }),
  ),
})

export interface QuizAnswers {
  result: { questionId: number; answerIds: number[] }[]
}

export interface QuizResult {
  mentalAge: number
  level: MentalLevel
  totemId: TotemType
}
