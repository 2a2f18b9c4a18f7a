import type { TotemType } from '@/core/enums'
import {
  answerOf,
  flag,
  listOf,
  number,
  optional,
  or,
  recordOf,
  text,
  wholeListOf,
  word,
} from '@/core/utilities/reading'
import type { QuizAnswer, QuizQuestion } from '@/resources/catalogues/quiz-questions'
import type { MentalLevel } from './people'

export type { QuizAnswer, QuizQuestion }

const quizAnswer = recordOf<QuizAnswer>({
  id: number,
  text,
  ageDifference: or(0, number),
  meta: optional(recordOf({ image: text })),
  totems: optional(listOf(word<TotemType>())),
})

export const parseQuizQuestions = answerOf<{ questions: QuizQuestion[] }>({
  questions: listOf(
    recordOf<QuizQuestion>({
      id: number,
      order: or(0, number),
      question: text,
      isMultipleAnswers: or(false, flag),
      answers: wholeListOf(quizAnswer),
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
