import { expect, it, vi } from 'vitest'
import { bootstrap } from '@/core/bootstrap'
import { pushes } from '@/platform/pushes/pushes'
import { launchApplication } from './launch-application'

vi.mock('./authorize', () => ({ authorize: () => undefined }))

it('opens the application even if the native code for pushes is missing', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(pushes, 'start').mockImplementation(() => {
    throw new Error('Cannot find native module')
  })
  await launchApplication()
  expect(bootstrap.isInitialized).toBe(true)
})
