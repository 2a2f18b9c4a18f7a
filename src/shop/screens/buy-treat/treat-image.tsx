import { deviceWidth, smallTreatSize } from '@/resources/theme'
import { PurchasePicture } from '../../components/purchase-picture'

interface TreatImageProps {
  imageUri?: string
  isNew?: boolean
}

export const TreatImage = ({ imageUri, isNew }: TreatImageProps) =>
  imageUri ? (
    <PurchasePicture
      source={imageUri}
      placeholder={imageUri + smallTreatSize}
      width={0.75 * deviceWidth}
      top={110 - 0.7 * deviceWidth}
      glow={110}
      isNew={isNew}
    />
  ) : null
