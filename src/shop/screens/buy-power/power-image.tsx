import { deviceWidth } from '@/resources/theme'
import { type PurchasablePower, purchasablePowers } from '../../components/powers'
import { PurchasePicture } from '../../components/purchase-picture'

export const PowerImage = ({ powerType, isNew }: { powerType: PurchasablePower; isNew: boolean }) => {
  const { picture, showpiece } = purchasablePowers[powerType]
  const { width, top, turn } = showpiece
  return (
    <PurchasePicture
      source={picture}
      width={width * deviceWidth}
      top={top * deviceWidth}
      turn={turn}
      glow={110}
      isNew={isNew}
    />
  )
}
