import { StyleSheet } from 'react-native'
import { deviceWidth, palette } from '@/resources/theme'

const cardMargin = 6
const cardWidth = Math.ceil((deviceWidth - 24) / 3)
const cardHeight = Math.ceil(cardWidth * 1.5)

/** The styles of the tiles in the user's own gallery, which has three tiles in each row. */
export const galleryTileStyles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    backgroundColor: palette.white12,
    borderRadius: 10,
    height: cardHeight,
    justifyContent: 'center',
    margin: cardMargin / 2,
    overflow: 'hidden',
    width: cardWidth,
  },
  pressed: { opacity: 0.7 },
})
