import { TotemType } from '@/core/enums'
import { type QuizAnswer, createQuizQuestions as sharedQuizQuestions } from '@/resources/catalogues/quiz-questions'
import { getResourceHostUrl, type HostUrls } from './host-urls'

export interface QuizResultEntry {
  questionId: number
  answerIds: number[]
}

export interface ProcessedQuizResult {
  mentalAge: number
  level: 'purple' | 'orange'
  totemId: TotemType
}

export const getQuizQuestions = (hosts: HostUrls) => ({ questions: sharedQuizQuestions(getResourceHostUrl(hosts)) })

const questions = sharedQuizQuestions('')
const typicalAge = 22
const oldSoulAge = 30

/** Returns the result of the quiz. The same answers always give the same result. Unknown answers are ignored. */
export const evaluateQuiz = (result: readonly QuizResultEntry[]): ProcessedQuizResult => {
  const chosen = questions.map(({ id, answers }) => {
    const answerIds = result.find(({ questionId }) => questionId === id)?.answerIds ?? []
    return answers.filter((answer) => answerIds.includes(answer.id))
  })
  const mentalAge = mentalAgeOf(chosen)
  return { mentalAge, level: mentalAge < oldSoulAge ? 'purple' : 'orange', totemId: totemOf(chosen) }
}

const mentalAgeOf = (chosen: QuizAnswer[][]) => {
  const differences = chosen.map(
    (answers) => sum(answers.map((answer) => answer.ageDifference)) / (answers.length || 1),
  )
  return Math.min(99, Math.max(6, Math.round(typicalAge + sum(differences) / 4)))
}

/**
 * Returns the totem with the most votes. An answer gives one vote to each of its totems. If several answers to a
 * question are chosen, each gives only a part of a vote.
 */
const totemOf = (chosen: QuizAnswer[][]): TotemType => {
  // One vote counts as 60, so that a half, third, quarter, fifth or sixth of a vote is a whole number.
  const votesFor = (totemId: TotemType) =>
    sum(
      chosen.map((answers) => {
        const inFavour = answers.filter(({ totems }) => totems?.includes(totemId)).length
        return Math.round((60 * inFavour) / (answers.length || 1))
      }),
    )
  const votes = Object.values(TotemType).map((totemId) => ({ totemId, count: votesFor(totemId) }))
  const most = Math.max(...votes.map(({ count }) => count))
  const winners = votes.filter(({ count }) => count === most)

  // If several totems have the most votes, a sum of answer ids chooses one of them. Always choosing the first totem
  // would be unfair to the others.
  const tieBreaker = sum(chosen.flat().map(({ id, totems }) => (totems ? 0 : id)))
  return winners[tieBreaker % winners.length]?.totemId ?? TotemType.Lally
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
