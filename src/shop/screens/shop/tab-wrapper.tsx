import { Activity, type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HorizontalTabBar } from '@/components/horizontal-tab-bar/horizontal-tab-bar'
import { context } from '@/core/context'
import { TabTitle } from '@/core/enums'
import { useIsCharityOn, useStream } from '@/hooks'
import { whenIdle } from '@/platform/when-idle'
import { DonationsProgress } from '../../components/donations/donations-progress'

const titles = Object.values(TabTitle)
const tabs = Object.fromEntries(titles.map((title) => [title, { title }])) as Record<TabTitle, { title: string }>

interface TabWrapperProps {
  /** What stands under a tab. */
  children: (tab: TabTitle) => ReactNode
}

/** The shop's tabs. Once it is open, those not chosen are drawn in idle time, so that each shows within a frame. */
export const TabWrapper = ({ children }: TabWrapperProps) => {
  const activeTab = useStream(context.shop.selectors.activeTab$)
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => whenIdle(() => setIsOpen(true)), [])

  return (
    <>
      {useIsCharityOn() && <DonationsProgress />}
      <HorizontalTabBar tabs={tabs} activeTab={activeTab} onTabPress={context.shop.actions.setActiveTab} />
      {titles.map(
        (tab) =>
          (isOpen || tab === activeTab) && (
            <Activity key={tab} mode={tab === activeTab ? 'visible' : 'hidden'}>
              <View style={styles.content}>{children(tab)}</View>
            </Activity>
          ),
      )}
    </>
  )
}

const styles = StyleSheet.create({ content: { flex: 1 } })
