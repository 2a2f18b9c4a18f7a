import { useIsDailyRewardDue } from '@/hooks'
import { BottomTabBarTabs, TabBarIcon } from './tab-bar-icon'

/** The dot says that there is a gift to take. */
export const ShopTabBarItem = ({ active }: { active: boolean }) => (
  <TabBarIcon type={BottomTabBarTabs.Shop} active={active} showIndicator={useIsDailyRewardDue()} />
)
