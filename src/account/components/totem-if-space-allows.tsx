import { SpaceFillingPicture } from '@/components/free-space/space-filling-picture'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'

/** Shows the user's totem if the page has enough free space for it. */
export const TotemIfSpaceAllows = ({ isSad }: { isSad?: boolean }) => (
  <SpaceFillingPicture largest={220}>
    {(size) => <CurrentUserTotemPicture size={size} isSad={isSad} />}
  </SpaceFillingPicture>
)
