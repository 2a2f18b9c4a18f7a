import { createUseCase, LoadState } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import { preloadNextImages } from '@/platform/pictures/preload-images'
import type { QuizDeps } from '../quiz-reducers'

/** Fetches the questions once per usage session, and preloads their pictures. */
export const { action: fetchQuizQuestionsAction } = createUseCase(
  'quiz.fetch-quiz-questions',
  latest(async (_: void, { deps, label, request }: Work<QuizDeps>) => {
    if (deps.getState().questionsLoadState === LoadState.Fulfilled) return
    deps.setLoadState(label, LoadState.Pending)

    const { questions } = await request(deps.getQuizQuestions)
    preloadNextImages(questions.flatMap(({ answers }) => answers.flatMap(({ meta }) => meta?.image ?? [])))
    deps.setQuizQuestions(label, questions)
  }),
)
