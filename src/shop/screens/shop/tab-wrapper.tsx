import { useFocusEffect } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { type ReactNode, startTransition, useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HorizontalTabBar } from '@/components/horizontal-tab-bar/horizontal-tab-bar'
import { context } from '@/context'
import { TabTitle } from '@/core/enums'
import { useStream } from '@/hooks'
import { hiddenScreenStyle } from '@/platform/screen/hidden-screen-style'
import { whenIdle } from '@/platform/timing/when-idle'
import { palette, scaleSize } from '@/resources/theme'
import { useIsCharityOn } from '@/shop/hooks/charity'
import { DonationsProgress } from '../../components/donations/donations-progress'

const titles = Object.values(TabTitle)
const tabs = Object.fromEntries(titles.map((title) => [title, { title }])) as Record<TabTitle, { title: string }>

interface TabWrapperProps {
  /** Returns the content of a tab. */
  children: (tab: TabTitle) => ReactNode
}

/** The shop's tabs. The hidden tabs are rendered when the application is idle, so that they open quickly later. */
export const TabWrapper = ({ children }: TabWrapperProps) => {
  const activeTab = useStream(context.shop.selectors.activeTab$)
  const [areAllReady, setAreAllReady] = useState(false)
  useFocusEffect(useCallback(() => whenIdle(() => startTransition(() => setAreAllReady(true))), []))

  return (
    <>
      {useIsCharityOn() && <DonationsProgress />}
      <View style={styles.tabs}>
        <HorizontalTabBar tabs={tabs} activeTab={activeTab} onTabPress={context.shop.actions.setActiveTab} />
      </View>
      <View style={styles.contents}>
        {titles.map((tab) => {
          const isActive = tab === activeTab
          return (
            (areAllReady || isActive) && (
              <View key={tab} aria-hidden={!isActive} style={[styles.content, !isActive && styles.hidden]}>
                {children(tab)}
                {tab !== TabTitle.Outfits && <LinearGradient colors={fade} style={styles.fade} />}
              </View>
            )
          )
        })}
      </View>
    </>
  )
}

/** The gradient below the shop's tabs, where scrolled lists fade out. */
const fade = [palette.athensGray, `${palette.athensGray}00`] as const

const styles = StyleSheet.create({
  tabs: { bottom: scaleSize(8) }, // moves the tabs up, because they would touch the totem's room below
  contents: { flex: 1 },
  content: StyleSheet.absoluteFill,
  fade: { height: scaleSize(14), left: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  hidden: { ...hiddenScreenStyle, opacity: 0, pointerEvents: 'none' },
})
