import { StyleSheet } from 'react-native'
import { TreatCategory } from '@/core/enums'
import { brandFontFamilyBold, deviceWidth, scaleSize, screenColors } from '@/resources/theme'

const thirdOfWindow = Math.floor((deviceWidth - 2 * scaleSize(15) - 2 * scaleSize(10)) / 3)

export const cardShadow = { blurRadius: 14, color: screenColors.violetShade, offsetX: 0, offsetY: 5 }

/** The styles of a card in the shop. The cell is taller than the card, because the picture extends above the card. */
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
      borderRadius: 20,
      boxShadow: [cardShadow],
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
          bottom: scaleSize(73), // leaves space for a name of two lines
          height: scaleSize(42),
          left: -scaleSize(10),
          position: 'absolute',
          width: scaleSize(52),
        },
  })
}

export const largeCardStyles = getStyles(true)
export const smallCardStyles = getStyles(false)

const smallTreat = StyleSheet.create({
  cell: {
    ...smallCardStyles.cell,
    height: scaleSize(218),
    marginHorizontal: 0,
    marginRight: scaleSize(13),
    width: scaleSize(130),
  },
  card: { ...smallCardStyles.card, height: scaleSize(166) },
  picture: { height: scaleSize(125), left: -scaleSize(10), position: 'absolute', right: -scaleSize(10), top: 0 },
})
export const smallTreatCardStyles = { ...smallCardStyles, ...smallTreat }

export type CardStyles = Pick<typeof largeCardStyles, 'cell' | 'card' | 'picture' | 'title'>

/** Returns the width that a card has for its texts, in points. */
export const getCardTextWidth = ({ cell, card }: CardStyles) => cell.width - 2 * card.padding

/** The background gradients of the cards, from top to bottom. */
export const cardGradients = {
  outfit: [screenColors.lilacMist, screenColors.lilacLight],
  [TreatCategory.Food]: [screenColors.mintMist, screenColors.mintLight],
  [TreatCategory.Fun]: [screenColors.roseMist, screenColors.roseLight],
  [TreatCategory.Convo]: [screenColors.skyMist, screenColors.skyLight],
} as const
