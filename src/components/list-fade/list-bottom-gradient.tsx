import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { useContext } from 'react'
import { StyleSheet } from 'react-native'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { palette, scaleSize } from '@/resources/theme'

/** Lets a list fade out behind the tab bar. Renders nothing on screens without a tab bar. */
export const ListBottomGradient = ({ ground = palette.athensGray }: { ground?: string }) => {
  const hasTabBar = useContext(BottomTabBarHeightContext) !== undefined
  return hasTabBar && <VerticalGradient colors={[`${ground}00`, ground]} locations={[0, 0.4]} style={styles.fade} />
}

const styles = StyleSheet.create({
  fade: {
    bottom: 0,
    height: tabBarBottomOffsetWithInset + scaleSize(16),
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
})
