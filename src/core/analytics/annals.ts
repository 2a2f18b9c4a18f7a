import { Session } from '../session'
import { load, StorageKeys, store } from '../storage'
import { isRecord } from '../utilities/is-record'
import { afAdapter } from './af-adapter'
import type { AnnalsEventArguments, AnnalsEventFields } from './annals-event-fields'
import { AnnalsEvents } from './annals-events'
import { emptyQuizAnswers, type QuizStepRecord } from './quiz-step'
import { removePrivateData } from './remove-private-data'
import { storedAnalyticsEvents, type TrackedEvent } from './stored-analytics-events'

type Send = (body: object) => Promise<unknown>

interface Receivers {
  api: {
    /** Empty while nobody is signed in. */
    readonly userId: string
    annals: (key: string) => { add: Send; nouser: { post: Send }; quizstep: { post: Send } }
  }
  marketing: {
    trackEvent: (name: string, payload: object) => void
    setCustomerUserId: (userId: string) => void
  }
}

let receivers: Receivers | undefined
let mayEventsWait = true

/** One thing after the other, in the order of the calls. Nobody waits for it, and a failure isn't missed. */
const createTurns = () => {
  let last: Promise<unknown> = Promise.resolve()
  return (work: () => Promise<unknown>) => {
    last = last.then(work).catch(() => {})
  }
}
/** What is done here on the phone never waits for the back end. */
const handleInTurn = createTurns()
const sendInTurn = createTurns()

const circumstances = () => ({ session: Session.session, timestamp: Date.now(), uuid: Session.uuid })

const deliver = ({ api, marketing }: Receivers, userId: string, { event, payload }: TrackedEvent) => {
  const isStillSignedIn = () => api.userId === userId
  sendInTurn(async () => isStillSignedIn() && api.annals(event).add(payload))
  const marketingName = afAdapter[event]
  if (marketingName) marketing.trackEvent(marketingName, { ...payload, currentUserId: userId })
}

const deliverWaiting = async (to: Receivers, userId: string) => {
  const events = await storedAnalyticsEvents.takeAll()
  to.marketing.setCustomerUserId(userId)
  for (const { event, payload } of events) {
    deliver(to, userId, { event, payload: { ...payload, currentUserId: userId } })
  }
}

const countUp = (key: StorageKeys, react: (count: number) => void) =>
  handleInTurn(async () => {
    const stored = await load(key)
    const count = typeof stored === 'number' ? stored + 1 : 1
    store(key, count)
    react(count)
  })

/** Tells the back end, and partly the marketing services, what people do with the product. */
export const Annals = {
  /** Until this is called, nothing is tracked. */
  start(given: Receivers) {
    receivers = given
  },

  /** While nobody is signed in, the event waits for the next sign-in. */
  trackEvent<Event extends AnnalsEvents>(event: Event, ...[fields]: AnnalsEventArguments<Event>) {
    if (!receivers) return
    const to = receivers
    const { userId } = to.api
    const tracked = { event, payload: { ...removePrivateData(fields), ...circumstances() } }
    if (userId) {
      handleInTurn(async () => deliver(to, userId, tracked))
      if (mayEventsWait) handleInTurn(() => deliverWaiting(to, userId))
    } else {
      handleInTurn(() => storedAnalyticsEvents.add(tracked))
    }
    mayEventsWait = !userId
  },

  /** Resolves when the back end has answered to all that was tracked until now. */
  sent: () => new Promise<void>((resolve) => handleInTurn(async () => sendInTurn(async () => resolve()))),

  /** For what happens before a sign-in. */
  trackEventWithoutAuth<Event extends AnnalsEvents>(event: Event, ...[fields]: AnnalsEventArguments<Event>) {
    const body = { event, ...circumstances(), ...removePrivateData(fields) }
    handleInTurn(async () => sendInTurn(async () => receivers?.api.annals(body.uuid).nouser.post(body)))
  },

  /** To be called for every message to one person; only the fifth is told. */
  trackMessage(event: AnnalsEvents.SendMessage5, message: AnnalsEventFields[AnnalsEvents.SendMessage5]) {
    countUp(StorageKeys.MessagesCount, (count) => {
      if (count === 5) Annals.trackEvent(event, message)
    })
  },

  /** To be called for every card swiped away. The tenth and the twenty-fifth of a session are told apart. */
  trackSwipe(event: AnnalsEvents.ScrollFeed, { attendeeId, mediaType }: AnnalsEventFields[AnnalsEvents.ScrollFeed]) {
    countUp(StorageKeys.SwipesCount, (count) => {
      Annals.trackEvent(event, { attendeeId, mediaType })
      if (count === 10) Annals.trackEvent(AnnalsEvents.Swipe10)
      if (count === 25) Annals.trackEvent(AnnalsEvents.Swipe25)
    })
  },

  /** Each report holds all answers of this pass through the quiz. */
  trackQuizStep(record: QuizStepRecord) {
    const now = circumstances()
    handleInTurn(async () => {
      const earlier = record.step === 1 ? null : await load(StorageKeys.QuizStep)
      const answers = { ...(isRecord(earlier) && earlier), ...record }
      store(StorageKeys.QuizStep, answers)
      sendInTurn(async () =>
        receivers?.api.annals(AnnalsEvents.QuizStep).quizstep.post({ ...now, ...emptyQuizAnswers, ...answers }),
      )
    })
  },
}
