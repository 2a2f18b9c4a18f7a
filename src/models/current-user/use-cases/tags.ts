import { map } from 'rxjs'
import type { UserTagType, VerificationTag } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, latest, type Work } from '@/core/work'
import { inTime } from '@/models/catalogue/in-time'
import type { CurrentUserDeps } from '../current-user-deps'
import { withoutTag, withTag } from '../current-user-state'
import { readUnchanged } from '../read-unchanged'

export const { action: fetchUserTagsAction } = createUseCase(
  'current-user.fetch-user-tags',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const read = (me: string) => deps.apiGetUserTags(me).pipe(inTime<UserTagType[]>(Array.isArray))
    deps.update(label, { tags: await readUnchanged(work, ({ user }) => user.tags, read) })
    deps.persist()
  }),
)

export const { action: fetchUserVerificationTagAction } = createUseCase(
  'current-user.fetch-user-verification-tag',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const first = map((tags: VerificationTag[]) => tags[0] ?? null)
    const read = (me: string) => deps.apiGetUserVerificationTag(me).pipe(first, inTime())
    deps.update(label, { verification: await readUnchanged(work, ({ user }) => user.verification, read) })
    deps.persist()
  }),
)

export const { action: fetchUserExperimentTagsAction } = createUseCase(
  'current-user.fetch-user-experiments-tags',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<CurrentUserDeps>) => {
    deps.update(label, { experimentTags: await request(deps.apiGetUserExperimentTags) })
    deps.persist()
  }),
)

export const { action: applyUserTagAction } = createUseCase(
  'current-user.apply-user-tag',
  inOrder(async ({ tag }: { tag: UserTagType } & ActionOptions, { deps, label, request }: Work<CurrentUserDeps>) => {
    await request((me) => deps.apiPutUserTag(me, tag))
    deps.update(label, { tags: withTag(deps.getState(), tag) })
    deps.persist()
  }),
)

export const { action: deleteUserTagAction } = createUseCase(
  'current-user.delete-user-tag',
  inOrder(async ({ tag }: { tag: UserTagType } & ActionOptions, { deps, label, request }: Work<CurrentUserDeps>) => {
    await request((me) => deps.apiDeleteUserTag(me, tag))
    deps.update(label, { tags: withoutTag(deps.getState(), tag) })
    deps.persist()
  }),
)
