import { stringMatchesSomePattern } from '@sentry/core'
import { expect, it, vi } from 'vitest'
import { crashReporter } from '@/platform/sdks/crash-reporter'
import { CrashReporter } from './crash-reporter'

it('reports common crashes', () => {
  const start = vi.spyOn(crashReporter, 'start')
  CrashReporter.start()
  const isIgnored = (message: string) => stringMatchesSomePattern(message, start.mock.lastCall?.[0].ignoreErrors)

  const crashes = ["Cannot read property 'name' of undefined", 'undefined is not a function']
  expect([...crashes, 'undefined'].filter(isIgnored)).toEqual(['undefined'])
})
