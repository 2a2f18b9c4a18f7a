import type { TotemType } from '@/core/enums'
import type { MentalLevel } from './people'

export type { QuizAnswer, QuizQuestion } from '@/resources/catalogues/quiz-questions'

export interface QuizAnswers {
  result: { questionId: number; answerIds: number[] }[]
}

export interface QuizResult {
  mentalAge: number
  level: MentalLevel
  totemId: TotemType
}
