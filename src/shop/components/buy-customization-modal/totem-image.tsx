import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'
import { deviceWidth } from '@/resources/theme'
import { PurchasePicture } from '../purchase-picture'

interface TotemImageProps {
  imageUri: string
  isNew: boolean
}

/** A picture of the totem wearing the item on sale. The picture reaches above the upper edge of the dialog. */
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
