import { Image, StyleSheet } from 'react-native'
import { PurchaseType } from '@/core/enums'
import { images } from '@/resources/images'
import { deviceWidth } from '@/resources/theme'
import type { Power } from '../../components/powers'

/** `size` and `top` in parts of the screen's width: the pictures rise above the box. */
const pictures = {
  [PurchaseType.Boost]: { source: images.boostsIconNew, size: 0.65, top: -0.3, turn: '-12deg' },
  [PurchaseType.SuperLike]: { source: images.superlikePower, size: 0.75, top: -0.4, turn: '0deg' },
  [PurchaseType.Invite]: { source: images.profileChat, size: 0.47, top: -0.2, turn: '0deg' },
}

export const PowerImage = ({ powerType }: { powerType: Power }) => {
  const { source, size, top, turn } = pictures[powerType]
  const side = size * deviceWidth
  const place = { height: side, marginLeft: -side / 2, top: top * deviceWidth, width: side }

  return (
    <>
      <Image source={images.blurGradientBackground} style={[styles.picture, styles.glow]} />
      <Image source={source} resizeMode="contain" style={[styles.picture, place, { transform: [{ rotate: turn }] }]} />
    </>
  )
}

const styles = StyleSheet.create({
  picture: { left: '50%', pointerEvents: 'none', position: 'absolute' },
  glow: { height: deviceWidth, marginLeft: -deviceWidth / 2, top: 110 - 0.75 * deviceWidth, width: deviceWidth },
})
