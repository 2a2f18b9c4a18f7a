import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'

export const { useCase: fetchUserMediaUseCase, action: fetchUserMediaAction } = createUseCase(
  'current-user.fetch-user-media',
  latest(async (_: ActionOptions, { deps, label, request }: Work<CurrentUserDeps>) => {
    const { files } = await request(deps.apiGetUserPhotos)
    deps.update(label, { media: files })
    deps.persist()
  }),
)
