import { api } from '@/api/rest'
import { isRecord } from '@/core/is-record'
import { Session } from '@/core/session'
import { load, remove, StorageKeys, store } from '@/core/storage'
import type { AnnalsEvents } from './annals-events'

const noAnswers = {
  name: null,
  pronouns: null,
  food: null,
  actor: null,
  soundsLikeYou: null,
  brainOrHeart: null,
  character: null,
  conflicts: null,
  idealPartner: null,
  quote: null,
  routines: null,
  tolerance: null,
  socialLife: null,
  traits: null,
  party: null,
  artist: null,
}

export type QuizStepRecord = { step: number } & Partial<Record<keyof typeof noAnswers, unknown>>

const circumstances = () => ({ uuid: Session.uuid, session: Session.session, timestamp: Date.now() })

/** Nobody waits for these, and a lost one isn't missed. */
const send = (sent: Promise<unknown>) => void sent.catch(() => {})

let lastQuizStep = Promise.resolve()

const reportQuizStep = async (record: QuizStepRecord) => {
  if (record.step === 1) await remove(StorageKeys.QuizStep)
  const stored = await load(StorageKeys.QuizStep)
  const answers = { ...(isRecord(stored) && stored), ...record }
  send(api.annals('quizstep').quizstep.post({ ...circumstances(), ...noAnswers, ...answers }))
  await store(StorageKeys.QuizStep, answers)
}

/** Tells the back end what people do with the product. */
export const Annals = {
  trackEvent: (event: AnnalsEvents, payload: object = {}) =>
    send(api.annals(event).add({ ...payload, ...circumstances() })),

  /** For what happens before a sign-in. */
  trackEventWithoutAuth: (event: AnnalsEvents, payload: object = {}) =>
    send(api.annals(Session.uuid).nouser.post({ event, ...circumstances(), ...payload })),

  /** Each report holds all answers of this pass through the quiz, so the steps take turns. */
  trackQuizStep: (record: QuizStepRecord) => {
    lastQuizStep = lastQuizStep.then(() => reportQuizStep(record))
  },
}
