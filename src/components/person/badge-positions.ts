import { StyleSheet } from 'react-native'
import { scaleSize } from '@/resources/theme'

/** The height of the area with a profile photo and the badges around it. */
export const badgeAreaHeight = scaleSize(221)

/** The positions of the first, second and third badge around a profile photo. */
const places = StyleSheet.create({
  first: {
    height: scaleSize(119),
    left: scaleSize(15),
    position: 'absolute',
    top: scaleSize(5),
    transform: [{ rotate: '-12.37deg' }],
    width: scaleSize(122),
  },
  second: {
    bottom: scaleSize(13),
    height: scaleSize(91),
    position: 'absolute',
    right: scaleSize(21),
    width: scaleSize(93),
  },
  third: {
    bottom: scaleSize(10),
    height: scaleSize(87),
    left: scaleSize(34),
    position: 'absolute',
    transform: [{ rotate: '12.59deg' }],
    width: scaleSize(88),
  },
})
export const badgePositions = [places.first, places.second, places.third]
