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
    /** The signed-in user's id. Empty if no user is signed in. */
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

/** Creates a queue that runs tasks one after another. If a task fails, the next one still runs. */
const createQueue = () => {
  let last: Promise<unknown> = Promise.resolve()
  return (work: () => Promise<unknown>) => {
    last = last.then(work).catch(() => {})
  }
}
/**
 * There are two queues, one for work on the phone and one for requests. Work on the phone doesn't wait for the server.
 */
const handleInTurn = createQueue()
const sendInTurn = createQueue()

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

/** Sends analytics events to the server, and some of them to the marketing services. */
export const Annals = {
  /** Call this at launch. Events that are tracked before this call are lost. */
  start(given: Receivers) {
    receivers = given
  },

  /** Sends an analytics event. If no user is signed in, the event is stored, and sent after the next sign-in. */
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

  /** Resolves when all earlier analytics events of the signed-in user have been sent, or have failed. */
  sent: () => new Promise<void>((resolve) => handleInTurn(async () => sendInTurn(async () => resolve()))),

  /** Sends an analytics event without the user's id. Doesn't wait for a sign-in. */
  trackEventWithoutAuth<Event extends AnnalsEvents>(event: Event, ...[fields]: AnnalsEventArguments<Event>) {
    const body = { event, ...circumstances(), ...removePrivateData(fields) }
    handleInTurn(async () => sendInTurn(async () => receivers?.api.annals(body.uuid).nouser.post(body)))
  },

  /** Call this for each message that the user sends to a person. Only the fifth message is tracked. */
  trackMessage(event: AnnalsEvents.SendMessage5, message: AnnalsEventFields[AnnalsEvents.SendMessage5]) {
    countUp(StorageKeys.MessagesCount, (count) => {
      if (count === 5) Annals.trackEvent(event, message)
    })
  },

  /**
   * Tracks that the user has swiped past a person. The 10th and the 25th swipe of a usage session send an additional
   * event.
   */
  trackSwipe(event: AnnalsEvents.ScrollFeed, { attendeeId, mediaType }: AnnalsEventFields[AnnalsEvents.ScrollFeed]) {
    countUp(StorageKeys.SwipesCount, (count) => {
      Annals.trackEvent(event, { attendeeId, mediaType })
      if (count === 10) Annals.trackEvent(AnnalsEvents.Swipe10)
      if (count === 25) Annals.trackEvent(AnnalsEvents.Swipe25)
    })
  },

  /** Sends an answer of the registration quiz, together with the earlier answers of the same attempt. */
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
