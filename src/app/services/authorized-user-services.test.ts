import { expect, it, onTestFinished, vi } from 'vitest'
import { connectToBackEnd } from '@/api/testing/back-end'
import { shortenRetryPauses } from '@/api/testing/shorten-retry-pauses'
import { context } from '@/context'
import { config } from '@/core/configuration'
import { outcomeOf } from '@/core/framework'
import { AuthorizedUserServices } from './authorized-user-services'

it('fetches the user’s outfits and streaming token again until the server recovers', async () => {
  const backEnd = await connectToBackEnd()
  await outcomeOf(context.auth.actions.signInByEmail, { email: 'anna@example.org', password: 'secret1' })
  onTestFinished(() => {
    AuthorizedUserServices.stop()
    context.auth.actions.logout()
    return backEnd.close()
  })
  const outfits = { path: /totems\/outfits$/ }
  backEnd.faults.fail(outfits, 503, 12)
  backEnd.faults.fail({ path: /^\/streaming\/identity/ }, 503, 1)
  config.update({ features: { totemCustomizationEnabled: true } })
  shortenRetryPauses()
  AuthorizedUserServices.start()
  context.currentUser.actions.fetchUserTags()
  context.currentUser.actions.fetchUserExperimentTags()

  await vi.waitFor(() => expect(context.benefits.store.benefits.state.areCustomizationsKnown).toBe(true))
  expect(backEnd.requests.find(outfits)).toHaveLength(13)
  await vi.waitFor(() => expect(context.streaming.selectors.jwt).not.toBe(''))
})
