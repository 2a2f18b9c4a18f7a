import { getMediaSource } from '@/api/media'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { images } from '@/resources/images'

/** What stands for a group in lists, headers and notices. */
export const getGroupPicture = ({ thumbnail }: Pick<ChatGroup, 'thumbnail'>) =>
  thumbnail ? getMediaSource(thumbnail) : images.defaultAvatarRound
