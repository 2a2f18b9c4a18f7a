import { context } from '@/context'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import type { Destination } from '@/navigation/route-params'
import { RootRoutes } from '@/navigation/routes'
import { getGroupPicture } from './photo/group-picture'

/** Returns the route and the parameters to open a group chat. If the chat isn't loaded, also fetches its messages. */
export const getGroupChatDestination = ({
  groupId,
  name,
  thumbnail,
}: Pick<ChatGroup, 'groupId' | 'name' | 'thumbnail'>): Destination => {
  const { selectors, actions } = context.groupChats
  if (!selectors.getAvailableGroupById(groupId)) actions.getNewMessages({ groupId, isInitial: true })
  const picture = getGroupPicture({ thumbnail })
  return [RootRoutes.GroupChat, { groupId, name, thumbnail: picture, needInitialRequest: false }]
}
