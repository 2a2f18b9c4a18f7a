import { StyleSheet } from 'react-native'
import { brandFontFamilyBold, colors, deviceWidth, scaleSize } from '@/resources/theme'

const thirdOfWindow = Math.floor((deviceWidth - 2 * scaleSize(15) - 2 * scaleSize(10)) / 3)

/** A card stands at the bottom of its cell, and its picture rises above it. */
export const getStyles = (isLarge: boolean) => {
  const measure = (large: number, small: number) => scaleSize(isLarge ? large : small)
  return StyleSheet.create({
    cell: {
      height: measure(300, 198),
      justifyContent: 'flex-end',
      marginHorizontal: 5,
      width: isLarge ? scaleSize(193) : thirdOfWindow,
    },
    card: {
      backgroundColor: colors.surface,
      borderRadius: 20,
      height: measure(273, 160),
      justifyContent: 'flex-end',
      padding: measure(12, 8),
    },
    picture: { height: measure(208, 128), left: -scaleSize(8), position: 'absolute', right: 0, top: 0 },
    title: {
      fontFamily: brandFontFamilyBold,
      fontSize: measure(18, 14),
      lineHeight: measure(21, 17),
      marginBottom: measure(10, 6),
      textAlign: 'center',
      textTransform: 'uppercase',
    },
    charity: isLarge
      ? { height: scaleSize(75), left: -scaleSize(30), position: 'absolute', top: scaleSize(140), width: scaleSize(93) }
      : {
          bottom: -scaleSize(10),
          height: scaleSize(59),
          left: -scaleSize(20),
          position: 'absolute',
          width: scaleSize(73),
        },
  })
}

export const largeCard = getStyles(true)
export const smallCard = getStyles(false)
