import { SpareRoom } from '@/components/spare-room/spare-room'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { CustomizationEye } from '@/core/enums'
import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'

/** The user's totem, in the room that a short page leaves. */
export const OwnTotem = ({ isSad = false }: { isSad?: boolean }) => {
  const look = useCurrentUserTotem()
  const image = useTotemImageUri(isSad ? { ...look, eyeId: CustomizationEye.SmileSad } : look)

  return <SpareRoom largest={220}>{(size) => <TotemPicture image={image} size={size} />}</SpareRoom>
}
