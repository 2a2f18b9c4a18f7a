import { createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import type { DialogHistory } from '../dialog-history'
import type { MessagesDeps } from '../messages-deps'

/** Adds the other person's totem to the totems that the user knows. */
export const { action: addKnownTotemAction } = createUseCase(
  'messages.meet-totem',
  sideBySide(async ({ dialog }: { dialog: DialogHistory }, { deps, request }: Work<MessagesDeps>) => {
    dialog.hasMetTotem = true
    try {
      const { id } = (await request(() => deps.apiGetTotem(dialog.userId))) ?? {}
      const known = deps.getKnownTotemsIds()
      // If the known totems aren't loaded yet, the other person's next message repeats this action.
      dialog.hasMetTotem = known !== null
      if (id && known && !known.includes(id)) await request((me) => deps.apiPostKnownTotem(me, id))
    } catch {
      dialog.hasMetTotem = false
    }
  }),
)
