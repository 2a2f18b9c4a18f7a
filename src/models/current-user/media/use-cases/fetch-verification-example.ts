import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

export const { action: fetchVerificationExampleAction } = createUseCase(
  'current-user.fetch-verification-example',
  latest(async (_: void, { deps, label, request }: Work<CurrentUserDeps>) => {
    deps.setVerificationExample(label, { media: (await request(deps.apiGetVerificationExample)) ?? {} })
  }),
)
