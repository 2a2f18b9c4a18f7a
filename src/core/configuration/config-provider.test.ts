import { BehaviorSubject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { ApplicationState } from '@/platform/device/app-state'

const phone = vi.hoisted(() => ({ tell: (_state: ApplicationState) => {} }))
vi.mock('@/platform/device/app-state', () => ({
  onApplicationStateChange: (listener: typeof phone.tell) => {
    phone.tell = listener
    return () => {}
  },
}))

const fetchSettings = vi.fn<(address: string) => Promise<Response>>()

/** Launches the application. The user's tags aren't known yet. */
const anApplication = async () => {
  vi.resetModules()
  const { config, ConfigProvider, FeatureResolver } = await import('./index')
  const tags$ = new BehaviorSubject<string[] | undefined>(undefined)
  const experimentTags$ = new BehaviorSubject<string[] | undefined>(undefined)
  const user = {
    get tags() {
      return tags$.value ?? []
    },
    get experimentTags() {
      return experimentTags$.value ?? []
    },
    tags$,
    experimentTags$,
  }
  config.start(user)
  ConfigProvider.start(user)
  return { config, ConfigProvider, FeatureResolver, user }
}

const loaded = (provider: { initialized: boolean }) => vi.waitFor(() => expect(provider.initialized).toBe(true))

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.stubGlobal('fetch', fetchSettings)
  fetchSettings.mockReset().mockImplementation(async () => Response.json({}))
})
afterEach(() => localStorage.clear())

it('loads the server’s settings, except invalid settings', async () => {
  fetchSettings.mockImplementation(async () =>
    Response.json({
      tovra__features: '{"showXmasTheme":true,"show-logout":true}',
      tovra__features__show_logout: 'false',
      tovra__logger__min_log_level: '3',
      tovra__giphyApiKey: 'a bare word',
      other__networkTimeout: '1',
    }),
  )
  const { config, ConfigProvider } = await anApplication()
  await loaded(ConfigProvider)

  expect(fetchSettings.mock.calls.map(([address]) => address)).toEqual(['http://api.localhost:4000/settings/remote'])
  expect(config.config).toMatchObject({
    features: { showXmasTheme: true, 'show-logout': false, showGoogleButton: true },
    logger: { 'min-log-level': 3 },
    giphyApiKey: '',
    networkTimeout: 15_000,
  })
})

it.each([
  ['a network failure', async () => Promise.reject(new TypeError('Failed to fetch'))],
  ['a response with an error status', async () => Response.json({ tovra__networkTimeout: '1' }, { status: 500 })],
  ['a response with a web page', async () => new Response('<html></html>')],
  ['a response with null', async () => Response.json(null)],
])('uses the stored settings after %s', async (_fault, answer) => {
  localStorage.setItem('cofig', '{"networkTimeout":7000}')
  fetchSettings.mockImplementation(answer)
  const { config, ConfigProvider } = await anApplication()
  await loaded(ConfigProvider)

  expect(config.config.networkTimeout).toBe(7000)
})

it('ignores late settings from the previous host', async () => {
  fetchSettings.mockImplementation(async () =>
    Response.json({ tovra__networkTimeout: '1', tovra__giphyApiKey: '"old"' }),
  )
  const { config, ConfigProvider } = await anApplication()
  await loaded(ConfigProvider)
  expect(config.config).toMatchObject({ networkTimeout: 1, giphyApiKey: 'old' })

  const late = Promise.withResolvers<Response>()
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000)
  fetchSettings.mockImplementation((address) =>
    address === 'https://api.example.org/settings/remote'
      ? Promise.resolve(Response.json({ tovra__networkTimeout: '2' }))
      : late.promise,
  )
  const reloading = ConfigProvider.reloadConfig()
  const { storeAndCache, StorageKeys } = await import('../storage')
  storeAndCache(StorageKeys.ApiHost, 'api.example.org')
  await ConfigProvider.changeHost()
  late.resolve(Response.json({ tovra__networkTimeout: '3' }))
  await reloading
  vi.mocked(Date.now).mockRestore()

  expect(config.config).toMatchObject({ networkTimeout: 2, giphyApiKey: '' })
})

it('applies the user’s current tags to late settings', async () => {
  const answer = Promise.withResolvers<Response>()
  fetchSettings.mockReturnValue(answer.promise)
  const { config, ConfigProvider, user } = await anApplication()
  user.tags$.next(['vip'])
  user.experimentTags$.next(['ideal.match'])
  expect(config.config.features).toMatchObject({ perfectMatchEnabled: true, newStarsEnabled: false })

  answer.resolve(Response.json({ tovra__features__newStarsEnabled: '{"@tags(vip)":true}' }))
  await loaded(ConfigProvider)

  expect(config.config.features).toMatchObject({ perfectMatchEnabled: true, newStarsEnabled: true })
})

it('fetches the settings again when the application returns to the foreground', async () => {
  const { ConfigProvider } = await anApplication()
  phone.tell('background')
  phone.tell('active')
  await loaded(ConfigProvider)
  expect(fetchSettings).toHaveBeenCalledTimes(1)

  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000)
  phone.tell('inactive')
  phone.tell('active')
  phone.tell('active')

  expect(fetchSettings).toHaveBeenCalledTimes(2)
  vi.mocked(Date.now).mockRestore()
})

it('checks a feature only when all tags of the user are known', async () => {
  const { FeatureResolver, user } = await anApplication()
  const answers: unknown[] = []
  const ask = async (tag: Parameters<typeof FeatureResolver.resolve>[0]) =>
    answers.push(await FeatureResolver.resolve(tag))
  const { ExperimentTags } = await import('../enums')
  ask(ExperimentTags.PerfectMatch)
  FeatureResolver.start(user)
  ask(ExperimentTags.NewStars)
  user.tags$.next([])
  await Promise.resolve()
  expect(answers).toEqual([])

  user.experimentTags$.next(['ideal.match'])
  await vi.waitFor(() => expect(answers).toEqual([true, false]))
})

it('never finishes the check of a feature after a sign-out', async () => {
  const { FeatureResolver, user } = await anApplication()
  const { ExperimentTags } = await import('../enums')
  const answered = vi.fn()
  FeatureResolver.start(user)
  FeatureResolver.resolve(ExperimentTags.PerfectMatch).then(answered)
  FeatureResolver.stop()

  FeatureResolver.start(user)
  user.tags$.next([])
  user.experimentTags$.next(['ideal.match'])

  expect(await FeatureResolver.resolve(ExperimentTags.PerfectMatch)).toBe(true)
  expect(answered).not.toHaveBeenCalled()
})
