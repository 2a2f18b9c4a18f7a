import { map } from 'rxjs'
import type { TotemCustomizationCategorySingular } from '@/core/enums'
import { createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, sideBySide, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../../current-user-deps'
import type { CurrentUserTotem, TotemLook } from '../../current-user-state'
import { addLookChange, applyAcceptedLookChange, filterLookParts, getAcceptedLook, rollBackLookChange } from '../look'

interface LookChange {
  change: Partial<TotemLook>
  /**
   * The categories of the changed outfit items. Undefined for a new skin, because the request for a new skin contains
   * the whole look.
   */
  types?: TotemCustomizationCategorySingular[]
}

const changeTotem = (
  { deps, label }: Work<CurrentUserDeps>,
  apply: (totem: CurrentUserTotem, change: Partial<TotemLook>) => CurrentUserTotem,
  change: Partial<TotemLook>,
) => {
  const { totem } = deps.getState().user
  if (totem) deps.update(label, { totem: apply(totem, change) })
}

const isWorn = (change: Partial<TotemLook>, now: object) =>
  Object.entries(change).every(([part, itemId]) => (Reflect.get(now, part) || null) === itemId)

/** Sends changes of the look one after another, so that the server keeps the newest one. */
export const { action: sendLookChangeAction } = createUseCase(
  'current-user.send-look',
  inOrder(async ({ change, types }: LookChange, work: Work<CurrentUserDeps>) => {
    const { deps } = work
    const { totem } = deps.getState().user
    if (!totem) return

    const { unanswered: _, ...whole } = { ...totem, ...getAcceptedLook(totem) }
    const body = types ? { totemId: totem.totemId, ...change, types } : { ...whole, ...change }
    try {
      await makeSure(work, {
        write: (me) => deps.apiPutUserTotem(me, body),
        check: (me) => deps.apiGetUserTotem(me).pipe(map((now) => now && isWorn(change, now))),
      })
      changeTotem(work, applyAcceptedLookChange, change)
      deps.persist()
    } catch (error) {
      changeTotem(work, rollBackLookChange, change)
      throw error
    }
  }),
)

export const { action: updateSkinAction } = createUseCase(
  'current-user.update-skin',
  sideBySide(({ skinId }: Pick<TotemLook, 'skinId'>, work: Work<CurrentUserDeps>) => {
    const change = { skinId }
    changeTotem(work, addLookChange, change)
    sendLookChangeAction({ change })
  }),
)

interface Outfit extends Partial<Omit<TotemLook, 'skinId'>> {
  types: TotemCustomizationCategorySingular[]
}

/** Puts outfit items on the totem. Null removes the item of that category. */
export const { action: applyTotemCustomizationAction } = createUseCase(
  'current-user.apply-totem-customization',
  sideBySide(({ types, ...outfit }: Outfit, work: Work<CurrentUserDeps>) => {
    const change = filterLookParts(outfit, (_, itemId) => itemId !== undefined)
    changeTotem(work, addLookChange, change)
    sendLookChangeAction({ change, types })
  }),
)
