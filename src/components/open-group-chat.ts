import { context } from '@/context'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { groupPicture } from './photo/group-picture'

/** Opens a group's chat while its newest messages are being read. What is known of the group shows there at once. */
export const openGroupChat = ({ groupId, name, thumbnail }: Pick<ChatGroup, 'groupId' | 'name' | 'thumbnail'>) => {
  const { selectors, actions } = context.groupChats
  if (!selectors.getAvailableGroupById(groupId)) actions.getNewMessages({ groupId, isInitial: true })
  const picture = groupPicture({ thumbnail })
  Navigator.navigate(RootRoutes.GroupChat, { groupId, name, thumbnail: picture, needInitialRequest: false })
}
