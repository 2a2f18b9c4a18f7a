// Written by "npm run artwork" from artwork/pictures.
import accountBackground from '../assets/account-background.webp'
import levelProgressBarLevelBar from '../assets/level-progress-bar/level-bar.webp'
import levelProgressBarFirstItem from '../assets/level-progress-bar/first-item.webp'
import levelProgressBarArrow from '../assets/level-progress-bar/arrow.webp'
import levelProgressBarHexagon from '../assets/level-progress-bar/hexagon.webp'
import checkOk from '../assets/check-ok.webp'
import notVerified from '../assets/not-verified.webp'
import badgesBadgePlaceholder from '../assets/badges/badge-placeholder.webp'
import badgesBadgeEmpty from '../assets/badges/badge-empty.webp'
import levelBg from '../assets/level-bg.webp'
import xpIcon from '../assets/xp-icon.webp'
import tovraCoin from '../assets/tovra-coin.webp'
import tovraLogo from '../assets/tovra-logo.webp'
import mediaAdd from '../assets/media-add.webp'
import trashCan from '../assets/trash-can.webp'
import checkboxEmpty from '../assets/checkbox-empty.webp'
import checkboxFilled from '../assets/checkbox-filled.webp'
import pauseIco from '../assets/pause-ico.webp'
import freeCoins from '../assets/free-coins.webp'
import selfieExample from '../assets/selfie-example.webp'
import lights5 from '../assets/lights-5.webp'
import lights6 from '../assets/lights-6.webp'
import boostInappIcon from '../assets/boost-inapp-icon.webp'
import invitesInappIcon from '../assets/invites-inapp-icon.webp'
import likeInappIcon from '../assets/like-inapp-icon.webp'
import superlikeInappIcon from '../assets/superlike-inapp-icon.webp'
import emailOkInappIcon from '../assets/email-ok-inapp-icon.webp'
import emailErrorInappIcon from '../assets/email-error-inapp-icon.webp'
import starOutline from '../assets/star-outline.webp'
import pushPromptEmblem from '../assets/push-prompt-emblem.webp'
import { getImageForScreen } from './screen-density'

export const account = {
  accountBackground: accountBackground,
  levelProgressBar: {
    levelBar: getImageForScreen(levelProgressBarLevelBar),
    firstItem: getImageForScreen(levelProgressBarFirstItem),
    arrow: getImageForScreen(levelProgressBarArrow),
    hexagon: getImageForScreen(levelProgressBarHexagon),
  },
  checkOk: getImageForScreen(checkOk),
  notVerified: getImageForScreen(notVerified),
  badgePlaceholder: getImageForScreen(badgesBadgePlaceholder),
  badgeEmpty: getImageForScreen(badgesBadgeEmpty),
  levelBg: getImageForScreen(levelBg),
  xpIcon: getImageForScreen(xpIcon),
  tovraCoin: getImageForScreen(tovraCoin),
  tovraLogo: getImageForScreen(tovraLogo),
  mediaAdd: getImageForScreen(mediaAdd),
  trashCan: getImageForScreen(trashCan),
  checkboxEmpty: getImageForScreen(checkboxEmpty),
  checkboxFilled: getImageForScreen(checkboxFilled),
  pauseIco: getImageForScreen(pauseIco),
  grabCoinsBackground: getImageForScreen(freeCoins),
  grabCoinsModalBackground: getImageForScreen(freeCoins),
  selfieExample: getImageForScreen(selfieExample),
  lights5: getImageForScreen(lights5),
  lights6: getImageForScreen(lights6),
  boostInappIcon: getImageForScreen(boostInappIcon),
  invitesInappIcon: getImageForScreen(invitesInappIcon),
  likeInappIcon: getImageForScreen(likeInappIcon),
  superlikeInappIcon: getImageForScreen(superlikeInappIcon),
  emailOkInappIcon: getImageForScreen(emailOkInappIcon),
  emailErrorInappIcon: getImageForScreen(emailErrorInappIcon),
  starOutline: getImageForScreen(starOutline),
  pushPromptEmblem: getImageForScreen(pushPromptEmblem),
}
