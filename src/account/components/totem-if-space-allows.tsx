import { SpaceFillingPicture } from '@/components/free-space/space-filling-picture'
import { CurrentUserTotem } from '@/components/totem-picture/current-user-totem'

/** The user's totem, in the room that a short page leaves. */
export const TotemIfSpaceAllows = ({ isSad }: { isSad?: boolean }) => (
  <SpaceFillingPicture largest={220}>{(size) => <CurrentUserTotem size={size} isSad={isSad} />}</SpaceFillingPicture>
)
