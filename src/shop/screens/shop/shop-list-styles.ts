import { StyleSheet } from 'react-native'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { scaleSize } from '@/resources/theme'

/** In points. The space at the end of a list lets the user scroll the last row above the tab bar. */
const paddingBottom = tabBarBottomOffsetWithInset + scaleSize(20)

export const shopListStyles = StyleSheet.create({
  list: { paddingBottom },
  powers: { paddingBottom, paddingHorizontal: scaleSize(20), paddingTop: scaleSize(25) },
})
