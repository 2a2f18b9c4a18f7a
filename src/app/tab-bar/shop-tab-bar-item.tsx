import { useIsDailyRewardDue } from '@/hooks'
import { BottomTabBarTabs, TabBarIcon } from './tab-bar-icon'

export const ShopTabBarItem = ({ active }: { active: boolean }) => (
  <TabBarIcon type={BottomTabBarTabs.Shop} active={active} showIndicator={useIsDailyRewardDue()} />
)
