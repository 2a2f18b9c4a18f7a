import { PurchaseType } from '@/core/enums'
import { images } from '@/resources/images'
import { deviceWidth } from '@/resources/theme'
import type { Power } from '../../components/powers'
import { Showpiece } from '../../components/showpiece'

/** `width` and `top` in parts of the screen's width. */
const pictures = {
  [PurchaseType.Boost]: { source: images.boostsIconNew, width: 0.65, top: -0.3, turn: '-12deg' },
  [PurchaseType.SuperLike]: { source: images.superlikePower, width: 0.75, top: -0.4 },
  [PurchaseType.Invite]: { source: images.profileChat, width: 0.47, top: -0.2 },
}

export const PowerImage = ({ powerType, isNew }: { powerType: Power; isNew: boolean }) => {
  const { width, top, ...picture } = pictures[powerType]
  return <Showpiece {...picture} width={width * deviceWidth} top={top * deviceWidth} glow={110} isNew={isNew} />
}
