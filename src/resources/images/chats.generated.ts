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
import { atScreenDensity } from './screen-density'

export const chats = {
  gifIcon: atScreenDensity(gifIcon),
  keyboardIconNew: atScreenDensity(keyboardIconNew),
  mediaIcon: atScreenDensity(mediaIcon),
  sendIconNew: atScreenDensity(sendIconNew),
  icebreakersIcon: atScreenDensity(icebreakersIcon),
  editIcon: atScreenDensity(editIcon),
  messageCloseIcon: atScreenDensity(messageCloseIcon),
  messageEditIcon: atScreenDensity(messageEditIcon),
  messageReplyIcon: atScreenDensity(messageReplyIcon),
  playIcon: atScreenDensity(playIcon),
  pauseIcon: atScreenDensity(pauseIcon),
  scrollBottom: atScreenDensity(scrollBottom),
  chatMuteIcon: atScreenDensity(chatMuteIcon),
  chatUnmuteIcon: atScreenDensity(chatUnmuteIcon),
  unverifiedIcon: atScreenDensity(unverifiedIcon),
  leaveScreenTotems: atScreenDensity(leaveScreenTotems),
  imageWithTotems: atScreenDensity(imageWithTotems),
  gif: atScreenDensity(gif),
  gifActive: atScreenDensity(gifActive),
  rainbowStickers: atScreenDensity(rainbowStickers),
  rainbowStickersActive: atScreenDensity(rainbowStickersActive),
  cartoonStickers: atScreenDensity(cartoonStickers),
  cartoonStickersActive: atScreenDensity(cartoonStickersActive),
  memStickers: atScreenDensity(memStickers),
  memStickersActive: atScreenDensity(memStickersActive),
  prideStickers: atScreenDensity(prideStickers),
  prideStickersActive: atScreenDensity(prideStickersActive),
  searchByGiphy: atScreenDensity(searchByGiphy),
  MessageReactionsImages: {
    skull: atScreenDensity(messageReactionsSkull),
    backhandPointing: atScreenDensity(messageReactionsBackhandPointing),
    smilingFace: atScreenDensity(messageReactionsSmilingFace),
    redHeart: atScreenDensity(messageReactionsRedHeart),
    pleadingFace: atScreenDensity(messageReactionsPleadingFace),
    cryingFace: atScreenDensity(messageReactionsCryingFace),
    fire: atScreenDensity(messageReactionsFire),
  },
}
