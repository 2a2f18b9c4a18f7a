import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useKnownTotems, useTotemImageUri } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'

interface TotemImageProps {
  totemInfo?: UserDetails['totemInfo']
  size: number
}

/** A picture of a person's totem. If the user hasn't unlocked this kind of totem, the picture is a black shape. */
export const TotemImage = ({ totemInfo, size }: TotemImageProps) => {
  const { isKnownTotem } = useKnownTotems()
  const totemId = totemInfo?.totemId ?? ''
  const image = useTotemImageUri({ ...totemInfo, totemId })

  return <TotemPicture image={image} size={size} isHidden={!isKnownTotem(totemId)} />
}
