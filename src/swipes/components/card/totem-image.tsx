import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useKnownTotems, useTotemImageUri } from '@/hooks'
import type { UserDetails } from '@/models/people/user-details'

interface TotemImageProps {
  totemInfo?: UserDetails['totemInfo']
  size: number
}

/** Somebody's totem. One that the user hasn't met yet is a black shape. */
export const TotemImage = ({ totemInfo, size }: TotemImageProps) => {
  const { isKnownTotem } = useKnownTotems()
  const totemId = totemInfo?.totemId ?? ''
  const image = useTotemImageUri({ ...totemInfo, totemId })

  return <TotemPicture image={image} size={size} isHidden={!isKnownTotem(totemId)} />
}
