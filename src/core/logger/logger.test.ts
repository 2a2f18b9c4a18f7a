import { Subject } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import { config } from '../configuration'
import { useCaseFailures$ } from '../framework'
import { Logger, LoggerMessages, LoggerServices, logUncaughtErrors } from './index'

const intake = vi.fn<(address: string, request: RequestInit) => Promise<Response>>()
const sent = () => intake.mock.calls.map(([, { body }]) => JSON.parse(String(body)))

const entry = { service: LoggerServices.Swipes, message: LoggerMessages.SendDislike }
let signedIn = ''
Logger.start({ getUserId: () => signedIn })

beforeEach(() => {
  signedIn = ''
  vi.stubGlobal('fetch', intake)
  intake.mockReset().mockResolvedValue(Response.json({}))
  for (const level of ['debug', 'info', 'warn', 'error'] as const) {
    vi.spyOn(console, level)
      .mockReset()
      .mockImplementation(() => {})
  }
  config.update({ logger: { 'min-log-level': 1 } })
})

it('sends a log entry with details of the device and the user', () => {
  Logger.log(entry)
  signedIn = '20000000042'
  Logger.warn({ ...entry, payload: { attempt: 2 } })

  const circumstances = {
    hostname: 'Tovra',
    appVersion: '1.0.0',
    connectionType: 'unknown',
    connectionEffectiveType: 'unknown',
    device: 'browser',
    os: 'ios',
  }
  expect(intake.mock.calls[0]?.[0]).toBe('http://logs.localhost:4000/v1/input')
  expect(sent()).toEqual([
    { service: 'swipes', message: 'send-dislike', status: 'debug', ...circumstances },
    {
      service: 'swipes',
      message: 'send-dislike',
      status: 'warn',
      ...circumstances,
      user: '20000000042',
      payload: { attempt: 2 },
    },
  ])
})

it('ignores log entries below the configured level', () => {
  config.update({ logger: { 'min-log-level': 3 } })
  Logger.log(entry)
  Logger.info(entry)
  Logger.warn(entry)
  Logger.error(entry)

  expect(sent().map(({ status }) => status)).toEqual(['warn', 'error'])
  expect(console.debug).not.toHaveBeenCalled()
  expect(console.info).not.toHaveBeenCalled()
  expect(console.error).toHaveBeenCalledOnce()
})

it('removes the session token from logged errors', () => {
  const error = Object.assign(new Error('Refused'), {
    status: 401,
    request: { headers: { authorization: 'Token token="secret"' } },
  })
  Logger.error({ ...entry, payload: { error, tries: [error] } })

  expect(sent()[0].payload.error).toMatchObject({ message: 'Refused', status: 401 })
  expect(JSON.stringify([sent(), vi.mocked(console.error).mock.calls])).not.toContain('secret')
})

it('never throws if logging fails', async () => {
  const circular: Record<string, unknown> = {}
  circular.itself = circular
  expect(() => Logger.error({ ...entry, payload: circular })).not.toThrow()
  expect(intake).not.toHaveBeenCalled()

  intake.mockRejectedValue(new TypeError('Failed to fetch'))
  Logger.error(entry)
  await new Promise((resolve) => setTimeout(resolve))
  expect(intake).toHaveBeenCalledOnce()
})

it('logs exceptions that a use case didn’t catch', () => {
  const logging = logUncaughtErrors()
  useCaseFailures$.next({ type: 'likes.fetch-likes', error: new TypeError('x is undefined') })
  logging.unsubscribe()

  expect(sent()).toMatchObject([
    {
      service: 'js-exception-handler',
      message: {
        message: 'x is undefined',
        stack: expect.arrayContaining([expect.objectContaining({ methodName: expect.any(String) })]),
      },
      payload: { useCase: 'likes.fetch-likes' },
    },
  ])
})

it('logs exceptions that a stream’s subscriber didn’t catch', async () => {
  logUncaughtErrors().unsubscribe()
  const heard: string[] = []
  const names$ = new Subject<string>()
  names$.subscribe((name) => {
    if (name === '') throw new TypeError('nameless')
    heard.push(name)
  })
  for (const name of ['anna', '', 'ben']) names$.next(name)
  await new Promise((resolve) => setTimeout(resolve))

  expect(heard).toEqual(['anna', 'ben'])
  expect(sent()).toMatchObject([{ service: 'js-exception-handler', message: { message: 'nameless' } }])
})
