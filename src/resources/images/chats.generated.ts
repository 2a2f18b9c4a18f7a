// Written by "npm run artwork" from artwork/pictures.
import gifIcon from '../assets/gif-icon.webp'
import keyboardIconNew from '../assets/keyboard-icon-new.webp'
import mediaIcon from '../assets/media-icon.webp'
import sendIconNew from '../assets/send-icon-new.webp'
import icebreakersIcon from '../assets/icebreakers-icon.webp'
import editIcon from '../assets/edit-icon.webp'
import messageCloseIcon from '../assets/message-close-icon.webp'
import messageEditIcon from '../assets/message-edit-icon.webp'
import messageReplyIcon from '../assets/message-reply-icon.webp'
import playIcon from '../assets/play-icon.webp'
import pauseIcon from '../assets/pause-icon.webp'
import scrollBottom from '../assets/scroll-bottom.webp'
import chatMuteIcon from '../assets/chat-mute-icon.webp'
import chatUnmuteIcon from '../assets/chat-unmute-icon.webp'
import unverifiedIcon from '../assets/unverified-icon.webp'
import leaveScreenTotems from '../assets/leave-screen-totems.webp'
import imageWithTotems from '../assets/image-with-totems.webp'
import gif from '../assets/gif.webp'
import gifActive from '../assets/gif-active.webp'
import rainbowStickers from '../assets/rainbow-stickers.webp'
import rainbowStickersActive from '../assets/rainbow-stickers-active.webp'
import cartoonStickers from '../assets/cartoon-stickers.webp'
import cartoonStickersActive from '../assets/cartoon-stickers-active.webp'
import memStickers from '../assets/mem-stickers.webp'
import memStickersActive from '../assets/mem-stickers-active.webp'
import prideStickers from '../assets/pride-stickers.webp'
import prideStickersActive from '../assets/pride-stickers-active.webp'
import searchByGiphy from '../assets/search-by-giphy.webp'
import messageReactionsSkull from '../assets/message-reactions/skull.webp'
import messageReactionsBackhandPointing from '../assets/message-reactions/backhand-pointing.webp'
import messageReactionsSmilingFace from '../assets/message-reactions/smiling-face.webp'
import messageReactionsRedHeart from '../assets/message-reactions/red-heart.webp'
import messageReactionsPleadingFace from '../assets/message-reactions/pleading-face.webp'
import messageReactionsCryingFace from '../assets/message-reactions/crying-face.webp'
import messageReactionsFire from '../assets/message-reactions/fire.webp'
import { getImageForScreen } from './screen-density'

export const chats = {
  gifIcon: getImageForScreen(gifIcon),
  keyboardIconNew: getImageForScreen(keyboardIconNew),
  mediaIcon: getImageForScreen(mediaIcon),
  sendIconNew: getImageForScreen(sendIconNew),
  icebreakersIcon: getImageForScreen(icebreakersIcon),
  editIcon: getImageForScreen(editIcon),
  messageCloseIcon: getImageForScreen(messageCloseIcon),
  messageEditIcon: getImageForScreen(messageEditIcon),
  messageReplyIcon: getImageForScreen(messageReplyIcon),
  playIcon: getImageForScreen(playIcon),
  pauseIcon: getImageForScreen(pauseIcon),
  scrollBottom: getImageForScreen(scrollBottom),
  chatMuteIcon: getImageForScreen(chatMuteIcon),
  chatUnmuteIcon: getImageForScreen(chatUnmuteIcon),
  unverifiedIcon: getImageForScreen(unverifiedIcon),
  leaveScreenTotems: getImageForScreen(leaveScreenTotems),
  imageWithTotems: getImageForScreen(imageWithTotems),
  gif: getImageForScreen(gif),
  gifActive: getImageForScreen(gifActive),
  rainbowStickers: getImageForScreen(rainbowStickers),
  rainbowStickersActive: getImageForScreen(rainbowStickersActive),
  cartoonStickers: getImageForScreen(cartoonStickers),
  cartoonStickersActive: getImageForScreen(cartoonStickersActive),
  memStickers: getImageForScreen(memStickers),
  memStickersActive: getImageForScreen(memStickersActive),
  prideStickers: getImageForScreen(prideStickers),
  prideStickersActive: getImageForScreen(prideStickersActive),
  searchByGiphy: getImageForScreen(searchByGiphy),
  MessageReactionsImages: {
    skull: getImageForScreen(messageReactionsSkull),
    backhandPointing: getImageForScreen(messageReactionsBackhandPointing),
    smilingFace: getImageForScreen(messageReactionsSmilingFace),
    redHeart: getImageForScreen(messageReactionsRedHeart),
    pleadingFace: getImageForScreen(messageReactionsPleadingFace),
    cryingFace: getImageForScreen(messageReactionsCryingFace),
    fire: getImageForScreen(messageReactionsFire),
  },
}
