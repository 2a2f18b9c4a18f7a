import { useUnreadContacts, useUnreadLikes, useUnreadMatches } from '@/hooks'
import { BottomTabBarTabs, TabBarIcon } from './tab-bar-icon'

/** Has a dot while somebody waits to be seen. */
export const ChatsTabBarItem = ({ active }: { active: boolean }) => {
  const unread = useUnreadContacts() + useUnreadLikes() + useUnreadMatches()
  return <TabBarIcon type={BottomTabBarTabs.Chats} active={active} showIndicator={unread > 0} />
}
