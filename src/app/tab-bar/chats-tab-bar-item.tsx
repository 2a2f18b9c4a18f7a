import { useUnreadContacts, useUnreadLikes, useUnreadMatches } from '@/hooks'
import { BottomTabBarTabs, TabBarIcon } from './tab-bar-icon'

export const ChatsTabBarItem = ({ active }: { active: boolean }) => {
  const unread = useUnreadContacts() + useUnreadLikes() + useUnreadMatches()
  return <TabBarIcon type={BottomTabBarTabs.Chats} active={active} showIndicator={unread > 0} />
}
