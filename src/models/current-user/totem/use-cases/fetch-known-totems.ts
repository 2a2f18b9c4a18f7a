import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { orBuiltIn } from '@/models/catalogue/or-built-in'
import type { CurrentUserDeps } from '../../current-user-deps'
import { readUnchanged } from '../../read-unchanged'

export const { action: fetchKnownTotemsAction } = createUseCase(
  'current-user.fetch-known-totems',
  sideBySide(async (_: ActionOptions | void, work: Work<CurrentUserDeps>) => {
    const { deps, label } = work
    deps.setKnownTotems(label, { isLoading: true })
    const held = () => deps.getState().knownTotems.totemIds ?? []
    const read = (me: string) => deps.apiGetKnownTotems(me).pipe(orBuiltIn(held))
    const totemIds = await readUnchanged(work, ({ knownTotems }) => knownTotems.totemIds, read)
    deps.setKnownTotems(label, { totemIds, isLoading: false })
    deps.persist()
  }),
)
