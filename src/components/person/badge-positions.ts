import { StyleSheet } from 'react-native'
import { scaleSize } from '@/resources/theme'

/** How high the room is in which the badges surround a photo. */
export const badgeAreaHeight = scaleSize(221)

/** Where the badges stand around somebody's photo, in the order in which they are worn. */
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
