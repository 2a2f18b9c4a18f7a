import type { Breadcrumb, ReactNativeOptions } from '@sentry/react-native'
import { expect, it, vi } from 'vitest'

const sdk = vi.hoisted(() => ({ init: vi.fn<(options: ReactNativeOptions) => void>() }))
vi.mock('@sentry/react-native', () => sdk)

const { crashReporter } = await import('./crash-reporter.ts') // loads the phone version of this module

it('removes private data, such as tokens, from crash reports', () => {
  crashReporter.start({
    dsn: 'https://key@crashes.example.org/1',
    environment: 'production',
    release: '1',
    dist: '1',
    ignoreErrors: [],
    isWorthSending: () => true,
  })
  const options = sdk.init.mock.lastCall?.[0]
  expect(options?.enableNetworkBreadcrumbs).toBe(false)

  const noted = (note: Breadcrumb) => options?.beforeBreadcrumb?.(note)
  const asked = (url: string) => noted({ category: 'xhr', data: { method: 'GET', url, status_code: 200, body: '?' } })
  const server = 'https://api.example.org'
  expect(asked(`${server}/objects/token/3F2504E0-4F89-41D3-9A0C-0305E82C3301`)).toEqual({
    category: 'xhr',
    data: { method: 'GET', url: `${server}/objects/token/*`, status_code: 200 },
  })
  for (const [url, expected] of [
    [`${server}/objects/token/fadedfacadebeefd`, `${server}/objects/token/*`],
    [`${server}/identity?identifier=secret`, `${server}/identity`],
    ['https://me:secret@example.org/users/42/photos#secret', 'https://example.org/users/*/photos'],
    ['/verify?token=secret', '/verify'],
  ])
    expect(asked(url ?? '')?.data?.url).toBe(expected)
  expect(
    noted({
      category: 'console',
      message: 'Opened tovra://reset-password?token=secret now',
      data: { arguments: ['secret'] },
    }),
  ).toEqual({ category: 'console', message: 'Opened tovra://reset-password now' })
})
