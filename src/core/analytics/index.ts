export { afAdapter } from './af-adapter'
export * from './annals'
export * from './annals-events'
export type { QuizStepRecord } from './quiz-step'
