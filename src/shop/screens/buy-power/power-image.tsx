import { deviceWidth } from '@/resources/theme'
import { type Power, powers } from '../../components/powers'
import { Showpiece } from '../../components/showpiece'

export const PowerImage = ({ powerType, isNew }: { powerType: Power; isNew: boolean }) => {
  const { picture, showpiece } = powers[powerType]
  const { width, top, turn } = showpiece
  return (
    <Showpiece
      source={picture}
      width={width * deviceWidth}
      top={top * deviceWidth}
      turn={turn}
      glow={110}
      isNew={isNew}
    />
  )
}
