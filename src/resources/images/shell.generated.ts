// Written by "npm run artwork" from artwork/pictures.
import tabBarSwipes from '../assets/tab-bar-swipes.webp'
import tabBarChats from '../assets/tab-bar-chats.webp'
import tabBarShop from '../assets/tab-bar-shop.webp'
import tabBarAccount from '../assets/tab-bar-account.webp'
import snowBorder from '../assets/snow-border.webp'
import backIcon from '../assets/back-icon.webp'
import backArrow from '../assets/back-arrow.webp'
import closeIconWhite from '../assets/close-icon-white.webp'
import rightChevron from '../assets/right-chevron.webp'
import checkIcon from '../assets/check-icon.webp'
import verifiedIcon from '../assets/verified-icon.webp'
import playVideoIcon from '../assets/play-video-icon.webp'
import reportIcon from '../assets/report-icon.webp'
import quotes from '../assets/quotes.webp'
import defaultAvatar from '../assets/default-avatar.webp'
import defaultAvatarRound from '../assets/default-avatar-round.webp'
import { getImageForScreen } from './screen-density'

export const shell = {
  tabBarSwipes: getImageForScreen(tabBarSwipes),
  tabBarChats: getImageForScreen(tabBarChats),
  tabBarShop: getImageForScreen(tabBarShop),
  tabBarAccount: getImageForScreen(tabBarAccount),
  snowBorder: getImageForScreen(snowBorder),
  backIcon: getImageForScreen(backIcon),
  backArrow: getImageForScreen(backArrow),
  closeIconWhite: getImageForScreen(closeIconWhite),
  rightChevron: getImageForScreen(rightChevron),
  checkIcon: getImageForScreen(checkIcon),
  verifiedIcon: getImageForScreen(verifiedIcon),
  playVideoIcon: getImageForScreen(playVideoIcon),
  reportIcon: getImageForScreen(reportIcon),
  quotes: getImageForScreen(quotes),
  defaultAvatar: getImageForScreen(defaultAvatar),
  defaultAvatarRound: getImageForScreen(defaultAvatarRound),
}
