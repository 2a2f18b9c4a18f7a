import { avatarSizeNew, scaleSize } from '@/resources/theme'

// The sizes of the rows in the list of chats.

export const ITEM_HEIGHT = scaleSize(76)
export const CONTACTS_LIST_ITEM_MARGIN_LEFT = scaleSize(14)
export const CHAT_ROW_PHOTO_SIZE = scaleSize(avatarSizeNew)
