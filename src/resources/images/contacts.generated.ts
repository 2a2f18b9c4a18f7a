// Written by "npm run artwork" from artwork/pictures.
import pinkHeartFilled from '../assets/pink-heart-filled.webp'
import heartOutline from '../assets/heart-outline.webp'
import chatOutline from '../assets/chat-outline.webp'
import checkIconRounded from '../assets/check-icon-rounded.webp'
import newStarsIcon from '../assets/new-stars-icon.webp'
import bell from '../assets/bell.webp'
import lights1 from '../assets/lights-1.webp'
import lights2 from '../assets/lights-2.webp'
import lights3 from '../assets/lights-3.webp'
import lights4 from '../assets/lights-4.webp'
import { getImageForScreen } from './screen-density'

export const contacts = {
  pinkHeartFilled: getImageForScreen(pinkHeartFilled),
  heartOutline: getImageForScreen(heartOutline),
  chatOutline: getImageForScreen(chatOutline),
  checkIconRounded: getImageForScreen(checkIconRounded),
  newStarsIcon: getImageForScreen(newStarsIcon),
  bell: getImageForScreen(bell),
  lights1: getImageForScreen(lights1),
  lights2: getImageForScreen(lights2),
  lights3: getImageForScreen(lights3),
  lights4: getImageForScreen(lights4),
}
