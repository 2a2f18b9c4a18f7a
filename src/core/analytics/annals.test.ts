import { beforeEach, expect, it, vi } from 'vitest'
import { MediaType } from '../enums'

interface Sent {
  to: string
  body: object
}

/** Launches the application, with the data that previous launches have stored. */
const aStart = async (userId = '') => {
  vi.resetModules()
  const { Annals, AnnalsEvents } = await import('.')
  const { Session } = await import('../session')
  Session.uuid = 'phone'
  const sent: Sent[] = []
  const marketed: string[] = []
  const backEnd = { answer: async () => {} }
  const send = (to: string) => (body: object) => {
    sent.push({ to, body })
    return backEnd.answer()
  }
  const api = {
    userId,
    annals: (key: string) => ({ add: send(key), nouser: { post: send(key) }, quizstep: { post: send(key) } }),
  }
  const marketing = { trackEvent: (name: string) => marketed.push(name), setCustomerUserId: () => {} }
  Annals.start({ api, marketing })
  const names = () => sent.map(({ to }) => to)
  return { Annals, AnnalsEvents, api, backEnd, sent, names, marketed }
}

const settle = () => vi.advanceTimersByTimeAsync(1000)
const stored = () => JSON.parse(localStorage.getItem('annals') ?? 'null')

beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

it('stores analytics events until the user signs in', async () => {
  localStorage.setItem('annals', '[{"event":')
  const visit = await aStart()
  visit.Annals.trackEvent(visit.AnnalsEvents.AppOpen)
  visit.Annals.trackEvent(visit.AnnalsEvents.Swipe25)
  await settle()
  expect(visit.sent).toEqual([])

  const { Annals, AnnalsEvents, api, sent, names, marketed } = await aStart()
  Annals.trackEvent(AnnalsEvents.LevelAchieved, { level: 2 })
  api.userId = 'ann'
  Annals.trackEvent(AnnalsEvents.FeedEnd)
  Annals.trackEvent(AnnalsEvents.HideAccount)
  await settle()

  expect(names()).toEqual(['feed-end', 'app-open', 'swipe-25', 'level-achieved', 'hide-account'])
  expect(sent[0]?.body).toEqual({ session: 1, uuid: 'phone', timestamp: expect.any(Number) })
  expect(sent[3]?.body).toMatchObject({ level: 2, currentUserId: 'ann' })
  expect(marketed).toEqual(['app_open', 'af_level_achieved'])
  expect(stored()).toBeNull()
})

it('stores analytics events between a sign-out and the next sign-in', async () => {
  const { Annals, AnnalsEvents, api, names } = await aStart('ann')
  for (const userId of ['ann', '', 'ben']) {
    api.userId = userId
    Annals.trackEvent(AnnalsEvents.AppOpen)
    await settle()
  }
  expect(names()).toHaveLength(3)
})

it('stores only the newest 1,000 analytics events', async () => {
  const events = Array.from({ length: 1000 }, (_, level) => ({ event: 'level-achieved', payload: { level } }))
  localStorage.setItem('annals', JSON.stringify([...events, 'broken']))
  const { Annals, AnnalsEvents } = await aStart()
  Annals.trackEvent(AnnalsEvents.AppOpen)
  await settle()

  expect(stored()).toHaveLength(1000)
  expect(stored()[0].payload.level).toBe(1)
  expect(stored()[999].event).toBe('app-open')
})

it('sends analytics events one after another, even after a failure', async () => {
  const { Annals, AnnalsEvents, api, backEnd, names } = await aStart('ann')
  let refuse = () => {}
  backEnd.answer = () => new Promise((_, reject) => (refuse = () => reject(new Error('offline'))))
  Annals.trackEvent(AnnalsEvents.AppOpen)
  Annals.trackEvent(AnnalsEvents.FeedEnd)
  await settle()
  expect(names()).toEqual(['app-open'])
  refuse()
  await settle()
  expect(names()).toEqual(['app-open', 'feed-end'])

  Annals.trackEvent(AnnalsEvents.HideAccount)
  api.userId = 'ben'
  Annals.trackEvent(AnnalsEvents.IcebreakerOpen)
  refuse()
  await settle()
  expect(names()).toEqual(['app-open', 'feed-end', 'icebreaker-open'])
})

it('tracks the fifth message, the tenth swipe and the 25th swipe only once', async () => {
  const { Annals, AnnalsEvents, names } = await aStart('ann')
  const message = { attendeeId: 'ben', contentType: 'text', chatType: 'personal', screen: 'Chat' } as const
  for (let count = 1; count <= 6; count++) Annals.trackMessage(AnnalsEvents.SendMessage5, message)
  await settle()
  expect(names()).toEqual(['send-message-5'])

  const swipe = { attendeeId: 'ben', mediaType: MediaType.Photo }
  for (let count = 1; count <= 26; count++) Annals.trackSwipe(AnnalsEvents.ScrollFeed, swipe)
  await settle()
  const swipes = names().slice(1)
  expect(swipes).toHaveLength(28)
  expect([swipes.indexOf('swipe-10'), swipes.indexOf('swipe-25')]).toEqual([10, 26])
})

it('tracks each step of the quiz together with the earlier answers', async () => {
  localStorage.setItem('quiz-step', '{"step":16,"name":"Old","artist":["Old"]}')
  const { Annals, sent } = await aStart()
  Annals.trackQuizStep({ step: 1, name: 'Nina' })
  Annals.trackQuizStep({ step: 2, pronouns: ['she'] })
  await settle()

  expect(sent.map(({ body }) => body)).toMatchObject([
    { step: 1, name: 'Nina', pronouns: null, artist: null },
    { step: 2, name: 'Nina', pronouns: ['she'], artist: null, uuid: 'phone' },
  ])
})

it('removes private data from analytics events', async () => {
  const { Annals, AnnalsEvents, sent } = await aStart('ann')
  const push = { title: 'Ben', text: 'See you at 8?', uri: 'dialogs/7' }
  Annals.trackEvent(AnnalsEvents.ViewPushNotification, { 'notification-payload': push })
  const link =
    'Yes or nay? https://tovra.example/p?token=abc&userId=7&userIdToken=d#x https://tovra.example/p/7?a#x Bye'
  Annals.trackEventWithoutAuth(AnnalsEvents.ProfileLinkCopy, { link })
  await settle()

  expect(sent[0]?.body).toMatchObject({ 'notification-payload': { uri: 'dialogs/7' } })
  expect(JSON.stringify(sent)).not.toMatch(/See you|Ben|token/i)
  expect(sent[1]).toMatchObject({
    to: 'phone',
    body: {
      event: 'profile-link-copy',
      link: 'Yes or nay? https://tovra.example/p?userId=7 https://tovra.example/p/7 Bye',
    },
  })
})
