import { createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import type { DialogHistory } from '../dialog-history'
import type { MessagesDeps } from '../messages-deps'

/** Whoever talks with somebody comes to know their totem. The back end then tells of it. */
export const { action: addKnownTotemAction } = createUseCase(
  'messages.meet-totem',
  sideBySide(async ({ dialog }: { dialog: DialogHistory }, { deps, request }: Work<MessagesDeps>) => {
    dialog.hasMetTotem = true
    try {
      const { id } = (await request(() => deps.apiGetTotem(dialog.userId))) ?? {}
      const known = deps.getKnownTotemsIds()
      dialog.hasMetTotem = known !== null // not read yet: the next message tries again
      if (id && known && !known.includes(id)) await request((me) => deps.apiPostKnownTotem(me, id))
    } catch {
      dialog.hasMetTotem = false
    }
  }),
)
