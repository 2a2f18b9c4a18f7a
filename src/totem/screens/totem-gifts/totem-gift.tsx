import { StyleSheet, type ViewStyle } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { PopInAnimation } from '@/components/pop-in/pop-in-animation'
import { useConsumables } from '@/hooks'
import { images } from '@/resources/images'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { GiftPicture } from './gift-pictures'

const powerPictures = {
  boosts: images.boostGiftIcon,
  invites: images.inviteGiftIcon,
  superlikes: images.superlikeGiftIcon,
}

/** One of the pictures in the pile of gifts from the totem. */
export const TotemGift = ({ power, treatId = '', slot, pinned }: GiftPicture) => {
  const { consumablesConfig } = useConsumables()
  const source = power ? powerPictures[power] : consumablesConfig[treatId]?.image
  const { turned, ...place } = places[slot] ?? large

  return (
    <PopInAnimation delay={350 + 180 * slot} style={[styles.gift, place, pinned && pins[pinned]]}>
      {source && (
        <RetryingImage
          source={source}
          contentFit="contain"
          style={[styles.picture, { transform: [{ rotate: turned }] }]}
        />
      )}
    </PopInAnimation>
  )
}

const large = { height: scaleSize(230), width: scaleSize(304), turned: '0deg' }
const middle = (deviceWidth - large.width) / 2

const places = [
  { ...large, left: -scaleSize(25), top: scaleSizeByHeight(65), turned: '-15deg', zIndex: 1 },
  { ...large, left: middle, top: -scaleSizeByHeight(25), turned: '12deg', zIndex: 0 },
  {
    height: scaleSize(150),
    width: scaleSize(198),
    right: scaleSize(13),
    top: scaleSizeByHeight(110),
    turned: '11deg',
    zIndex: 2,
  },
]

const pins: Record<NonNullable<GiftPicture['pinned']>, ViewStyle> = {
  left: { left: 0 },
  right: { left: 'auto', right: 0 },
  center: { left: middle, top: scaleSizeByHeight(45) },
}

const styles = StyleSheet.create({ gift: { position: 'absolute' }, picture: { flex: 1 } })
