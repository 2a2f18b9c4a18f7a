import { describe, expect, it } from 'vitest'
import { TotemType } from '@/core/enums'
import { evaluateQuiz, getQuizQuestions, type QuizResultEntry } from './quiz'

const { questions } = getQuizQuestions({ api: 'http://api.localhost', resources: 'http://resources.localhost' })

/**
 * Returns answers that make this totem win. If a question has no answer for the totem, uses the answer at `position`.
 */
const answersOf = (totemId: TotemType | undefined, position = 0): QuizResultEntry[] =>
  questions.map(({ id, answers }) => {
    const chosen =
      answers.find(({ totems }) => totemId && totems?.includes(totemId)) ?? answers[position % answers.length]
    return { questionId: id, answerIds: chosen ? [chosen.id] : [] }
  })

describe('the questions of the quiz', () => {
  it('have valid answers, ids and pictures', () => {
    expect(questions.map(({ answers }) => answers.length)).toEqual([4, 4, 7, 5, 4, 4, 5, 4, 5, 2, 4, 5, 6, 4])
    for (const { id, answers } of questions) {
      expect(answers.map((answer) => answer.id)).toEqual(answers.map((_, position) => id * 10 + position + 1))
      const addresses = answers.flatMap(({ meta }) => meta?.image ?? [])
      expect(addresses).toHaveLength([1, 2, 13, 14].includes(id) ? answers.length : 0)
      for (const address of addresses) expect(address).toMatch(/^http:\/\/resources\.localhost\/images\/[\w-]+\.png$/)
    }
  })

  it('give every totem the same chance', () => {
    const speaking = questions.filter(({ answers }) => answers.some(({ totems }) => totems))
    expect(speaking.map(({ id }) => id)).toEqual([4, 5, 6, 7, 8, 9, 11, 12, 13])
    for (const { answers } of speaking) {
      expect(answers.flatMap(({ totems }) => totems ?? []).sort()).toEqual(Object.values(TotemType).sort())
    }
  })
})

describe('the result of the quiz', () => {
  it.each(Object.values(TotemType))('is the totem %s if the answers fit this totem', (totemId) => {
    expect(evaluateQuiz(answersOf(totemId)).totemId).toBe(totemId)
  })

  it('does not depend on the order of the answers', () => {
    const result = answersOf(undefined, 2).map((entry) =>
      entry.questionId === 12 ? { ...entry, answerIds: [121, 124] } : entry,
    )
    const reversed = result.map((entry) => ({ ...entry, answerIds: [...entry.answerIds].reverse() })).reverse()
    expect(evaluateQuiz(reversed)).toEqual(evaluateQuiz(result))
  })

  it('has a high mental age for mature answers, and a low one for childish answers', () => {
    const byAge = (direction: 1 | -1) =>
      questions.map(({ id, answers }) => {
        const [first] = answers.toSorted((one, other) => direction * (one.ageDifference - other.ageDifference))
        return { questionId: id, answerIds: first ? [first.id] : [] }
      })
    const young = evaluateQuiz(byAge(1))
    const old = evaluateQuiz(byAge(-1))
    expect(young.level).toBe('purple')
    expect(old.level).toBe('orange')
    expect(old.mentalAge - young.mentalAge).toBeGreaterThan(30)
  })

  it('is valid even if all answers are unknown', () => {
    const { mentalAge, totemId } = evaluateQuiz([
      { questionId: 99, answerIds: [1] },
      { questionId: 4, answerIds: [999] },
    ])
    expect(mentalAge).toBeGreaterThan(0)
    expect(Object.values(TotemType)).toContain(totemId)
  })
})
