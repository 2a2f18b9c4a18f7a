import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import {
  brandFontFamilySemibold,
  hitSlop,
  palette,
  scaleSize,
  scaleSizeByHeight,
  smallCapitals,
} from '@/resources/theme'

interface HorizontalTabBarProps<Tab extends string> {
  /** In their order. */
  tabs: Record<Tab, { title: string }>
  activeTab: Tab
  onTabPress: (tab: Tab) => void
}

const TabBar = <Tab extends string>({ tabs, activeTab, onTabPress }: HorizontalTabBarProps<Tab>) => (
  <View role="tablist" style={styles.bar}>
    {(Object.keys(tabs) as Tab[]).map((tab) => {
      const isActive = tab === activeTab
      return (
        <Pressable
          key={tab}
          role="tab"
          aria-selected={isActive}
          hitSlop={hitSlop}
          onPress={() => onTabPress(tab)}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <Text style={[styles.title, isActive && styles.activeTitle]}>{tabs[tab].title}</Text>
          {isActive && <View style={styles.line} />}
        </Pressable>
      )
    })}
  </View>
)

/** The parts of a screen, side by side under its header. */
export const HorizontalTabBar = memo(TabBar) as typeof TabBar

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: scaleSizeByHeight(10) + scaleSizeByHeight(26),
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(20),
  },
  pressed: { opacity: 0.6 },
  title: {
    ...smallCapitals(scaleSize(24)),
    color: palette.electricViolet,
    fontFamily: brandFontFamilySemibold,
  },
  activeTitle: { color: palette.springGreen },
  line: { backgroundColor: palette.springGreen, borderRadius: 2, height: scaleSize(3) },
})
