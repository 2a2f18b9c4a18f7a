import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'
import { deviceWidth } from '@/resources/theme'
import { PurchasePicture } from '../purchase-picture'

interface TotemImageProps {
  imageUri: string
  isNew: boolean
}

/** The totem in what is sold, standing on the box. */
export const TotemImage = ({ imageUri, isNew }: TotemImageProps) => (
  <PurchasePicture
    source={imageUri}
    placeholder={useTotemImageUri(useCurrentUserTotem())}
    width={0.93 * deviceWidth}
    height={0.7 * deviceWidth}
    top={95 - 0.7 * deviceWidth}
    glow={95}
    isNew={isNew}
  />
)
