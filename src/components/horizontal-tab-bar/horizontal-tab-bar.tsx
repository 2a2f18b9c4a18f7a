import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import Animated, { css, cubicBezier } from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import {
  brandFontFamilySemibold,
  colors,
  hitSlop,
  palette,
  scaleSize,
  scaleSizeByHeight,
  smallCapitalsStyle,
} from '@/resources/theme'

/** The width of the space around a tab's title, counted in letters. */
const PADDING = 3

interface HorizontalTabBarProps<Tab extends string> {
  /** The tabs, from left to right. */
  tabs: Record<Tab, { title: string }>
  activeTab: Tab
  onTabPress: (tab: Tab) => void
}

const TabBar = <Tab extends string>({ tabs, activeTab, onTabPress }: HorizontalTabBarProps<Tab>) => {
  const keys = Object.keys(tabs) as Tab[]
  const roomOf = (tab: Tab) => tabs[tab].title.length + PADDING
  const sumOf = (some: Tab[]) => some.reduce((sum, tab) => sum + roomOf(tab), 0)
  const percentOf = (letters: number): `${number}%` => `${(100 * letters) / sumOf(keys)}%`
  const place = { left: percentOf(sumOf(keys.slice(0, keys.indexOf(activeTab)))), width: percentOf(roomOf(activeTab)) }

  return (
    <View role="tablist" style={styles.bar}>
      <Animated.View style={[styles.pill, motion.slide, place]} />
      {keys.map((tab) => {
        const isActive = tab === activeTab
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={isActive}
            hitSlop={hitSlop}
            onPress={() => onTabPress(tab)}
            style={({ pressed }) => [
              styles.tab,
              { width: percentOf(roomOf(tab)) },
              pressed && !isActive && styles.pressed,
            ]}
          >
            <View style={styles.content}>
              <Text style={[styles.title, isActive && styles.activeTitle]}>{tabs[tab].title}</Text>
              {isActive && <View style={styles.line} />}
            </View>
          </Pressable>
        )
      })}
    </View>
  )
}

/** A row of tabs. A tab with a longer title is wider. */
export const HorizontalTabBar = memo(TabBar) as typeof TabBar

const height = scaleSizeByHeight(10) + scaleSizeByHeight(26)

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height, marginHorizontal: scaleSize(12) },
  pill: { backgroundColor: palette.electricViolet, borderRadius: height / 2, height, position: 'absolute' },
  tab: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  content: { paddingBottom: scaleSize(3) },
  title: {
    ...smallCapitalsStyle(scaleSize(24)),
    color: palette.electricViolet,
    fontFamily: brandFontFamilySemibold,
    lineHeight: scaleSize(20),
  },
  activeTitle: { color: colors.onColor },
  line: {
    backgroundColor: palette.springGreen,
    borderRadius: 2,
    bottom: 0,
    height: scaleSize(3),
    left: 0,
    position: 'absolute',
    right: 0,
  },
})

const motion = css.create({
  slide: {
    transitionDuration: 260,
    transitionProperty: ['left', 'width'],
    transitionTimingFunction: cubicBezier(0.3, 1.3, 0.5, 1),
  },
})
