import type { ComponentProps } from 'react'
import { CustomizationEye } from '@/core/enums'
import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'
import { TotemPicture } from './totem-picture'

type OwnTotemProps = Pick<ComponentProps<typeof TotemPicture>, 'size'> & { isSad?: boolean }

/** The user's totem with its current look. */
export const CurrentUserTotemPicture = ({ size, isSad = false }: OwnTotemProps) => {
  const look = useCurrentUserTotem()
  const image = useTotemImageUri(isSad ? { ...look, eyeId: CustomizationEye.SmileSad } : look)

  return <TotemPicture image={image} size={size} />
}
