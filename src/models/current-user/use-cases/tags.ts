import { map } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import type { UserTagType, VerificationTag } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, latest, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { addUserTag, removeUserTag } from '../current-user-state'
import { refetchIfStateChanged } from '../refetch-if-state-changed'

const readTags = (deps: CurrentUserDeps) => (me: string) =>
  deps.apiGetUserTags(me).pipe(withNetworkTimeout<UserTagType[]>(Array.isArray))

export const { action: fetchUserTagsAction } = createUseCase(
  'current-user.fetch-user-tags',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    deps.update(label, { tags: await refetchIfStateChanged(work, ({ user }) => user.tags, readTags(deps)) })
    deps.persist()
  }),
)

export const { action: fetchUserVerificationTagAction } = createUseCase(
  'current-user.fetch-user-verification-tag',
  latest(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    const first = map((tags: VerificationTag[]) => tags[0] ?? null)
    const read = (me: string) => deps.apiGetUserVerificationTag(me).pipe(first, withNetworkTimeout())
    deps.update(label, { verification: await refetchIfStateChanged(work, ({ user }) => user.verification, read) })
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

const changeTag = async (work: Work<CurrentUserDeps>, tag: UserTagType, isSet: boolean) => {
  const { deps, label } = work
  const change = isSet ? deps.apiPutUserTag : deps.apiDeleteUserTag
  await makeSure(work, {
    write: (me) => change(me, tag).pipe(withNetworkTimeout()),
    check: (me) => readTags(deps)(me).pipe(map((tags) => tags.includes(tag) === isSet)),
  })
  deps.update(label, { tags: isSet ? addUserTag(deps.getState(), tag) : removeUserTag(deps.getState(), tag) })
  deps.persist()
}

export const { action: applyUserTagAction } = createUseCase(
  'current-user.apply-user-tag',
  inOrder(({ tag }: { tag: UserTagType } & ActionOptions, work: Work<CurrentUserDeps>) => changeTag(work, tag, true)),
)

export const { action: deleteUserTagAction } = createUseCase(
  'current-user.delete-user-tag',
  inOrder(({ tag }: { tag: UserTagType } & ActionOptions, work: Work<CurrentUserDeps>) => changeTag(work, tag, false)),
)
