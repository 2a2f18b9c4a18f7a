import { getMediaSource } from '@/api/media'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { images } from '@/resources/images'

/** Returns the picture of a group chat, or a default avatar. */
export const getGroupPicture = ({ thumbnail }: Pick<ChatGroup, 'thumbnail'>) =>
  thumbnail ? getMediaSource(thumbnail) : images.defaultAvatarRound
