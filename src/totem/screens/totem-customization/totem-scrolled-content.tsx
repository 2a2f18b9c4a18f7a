import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { HorizontalTabBar } from '@/components/horizontal-tab-bar/horizontal-tab-bar'
import { TabTitle } from '@/core/enums'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { isIphoneX, scaleSize } from '@/resources/theme'
import type { TotemTab } from './use-active-totem-tab'
import type { useTotemScreenScroll } from './use-totem-screen-scroll'

interface TotemScrolledContentProps {
  activeTab: TotemTab
  onTabPress: (tab: TotemTab) => void
  bounces: boolean
  scroll: ReturnType<typeof useTotemScreenScroll>['scroll']
  children: ReactNode
}

const tabs = {
  [TabTitle.Treats]: { title: TabTitle.Treats },
  [TabTitle.Outfits]: { title: TabTitle.Outfits },
}

/** The tabs with the treats and outfits. The user can scroll them over the totem. */
export const TotemScrolledContent = ({
  activeTab,
  onTabPress,
  bounces,
  scroll,
  children,
}: TotemScrolledContentProps) => (
  <Animated.ScrollView
    ref={scroll.scrollRef}
    bounces={bounces}
    showsVerticalScrollIndicator={false}
    scrollEventThrottle={1}
    onScroll={scroll.onScroll}
    style={[styles.list, scroll.list]}
  >
    <Animated.View style={[styles.content, scroll.content]}>
      <View style={styles.tabs}>
        <HorizontalTabBar tabs={tabs} activeTab={activeTab} onTabPress={onTabPress} />
      </View>
      {children}
    </Animated.View>
  </Animated.ScrollView>
)

const styles = StyleSheet.create({
  list: { flex: 1 },
  tabs: { paddingHorizontal: scaleSize(40) },
  content: { paddingBottom: scaleSize(tabBarBottomOffsetWithInset + (isIphoneX ? 0 : 20)) },
})
