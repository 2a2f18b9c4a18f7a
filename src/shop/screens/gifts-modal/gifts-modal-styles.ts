import { StyleSheet } from 'react-native'
import {
  brandFontFamilyBold,
  colors,
  deviceWidth,
  palette,
  paragraphStyle,
  scaleSize,
  scaleSizeByHeight,
  systemButtonsHeight,
} from '@/resources/theme'
import type { useGiftImage } from '../../components/gift-item-card/use-gift-image'

const cardWidth = scaleSize(288)
export const giftNameWidth = cardWidth - 2 * scaleSize(15)
export const giftNameFontSize = Math.min(scaleSize(58), scaleSizeByHeight(58))

const box = (width: number, height: number, above: number) => ({
  height: scaleSizeByHeight(height),
  left: (cardWidth - width) / 2,
  position: 'absolute' as const,
  top: -scaleSizeByHeight(above),
  width,
})

/** Returns the position and size of the gift's picture. The picture extends above the card. */
export const getGiftPictureStyle = ({
  isTotemImage,
  isAccessoryImage,
  isEyeImage,
}: Omit<ReturnType<typeof useGiftImage>, 'giftImage'>) => {
  if (isTotemImage) return box(deviceWidth, 360, 167)
  if (isAccessoryImage) return box(scaleSizeByHeight(180), 180, 110)
  if (isEyeImage) return box(scaleSizeByHeight(133), 133, 66)
  return box(scaleSizeByHeight(305), 252, 120)
}

export const giftsModalStyles = StyleSheet.create({
  screen: { flex: 1 },
  content: { alignItems: 'center', flex: 1, justifyContent: 'flex-end', outlineStyle: 'solid', outlineWidth: 0 },
  card: { height: scaleSizeByHeight(321), marginBottom: scaleSizeByHeight(24), width: cardWidth },
  glass: {
    ...StyleSheet.absoluteFill,
    backgroundColor: palette.white12,
    borderRadius: 20,
    overflow: 'hidden',
  },
  glow: {
    height: scaleSizeByHeight(350),
    left: (cardWidth - deviceWidth) / 2,
    position: 'absolute',
    top: -scaleSizeByHeight(150),
    width: deviceWidth,
  },
  name: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: giftNameFontSize,
    marginHorizontal: scaleSize(15),
    marginTop: scaleSizeByHeight(87),
    textAlign: 'center',
    textShadowColor: palette.black5, // keeps the name readable in front of the totem
    textShadowOffset: { height: 2, width: 0 },
    textShadowRadius: 10,
    textTransform: 'capitalize',
  },
  benefits: {
    bottom: scaleSizeByHeight(30),
    flexDirection: 'row',
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
  },
  tomorrow: {
    ...paragraphStyle,
    color: colors.onColor,
    marginBottom: scaleSizeByHeight(26),
    textAlign: 'center',
    width: scaleSize(225),
  },
  button: {
    backgroundColor: colors.brandGround,
    borderRadius: scaleSize(25),
    height: scaleSize(50),
    marginBottom: Math.max(scaleSizeByHeight(55), systemButtonsHeight + scaleSize(16)),
    width: scaleSize(271),
  },
  buttonTitle: { fontFamily: brandFontFamilyBold, textTransform: 'uppercase' },
})
