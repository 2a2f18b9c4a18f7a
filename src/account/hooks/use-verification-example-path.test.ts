// @vitest-environment happy-dom
import { act } from 'react'
import { expect, it, vi } from 'vitest'
import { dispatcher } from '@/core/framework'
import { renderHook } from '@/hooks/testing/render-hook'
import { advanceClockByOneMinute, errorResponse, simulatedPhone } from '@/models/current-user/testing/simulated-phone'
import { useVerificationExamplePath } from './use-verification-example-path'

vi.mock('@/context/launch-context', async () => {
  const { of } = await import('rxjs')
  return {
    launchContext: {
      auth: { selectors: { userId$: of('ann') } },
      get currentUser() {
        return simulatedPhone.currentUser
      },
    },
  }
})
vi.mock('@/context', async () => ({ context: (await import('@/context/launch-context')).launchContext }))

it('requests the example selfie only once, even after a failure', async () => {
  const asked: string[] = []
  dispatcher.ofType('current-user.fetch-verification-example').subscribe(({ type }) => asked.push(type))
  simulatedPhone.restart({ apiGetVerificationExample: errorResponse })
  const screen = renderHook(useVerificationExamplePath)
  await act(advanceClockByOneMinute)
  screen.draw()
  expect(asked).toHaveLength(1)
})
