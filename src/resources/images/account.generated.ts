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
import { atScreenDensity } from './screen-density'

export const account = {
  accountBackground: accountBackground,
  levelProgressBar: {
    levelBar: atScreenDensity(levelProgressBarLevelBar),
    firstItem: atScreenDensity(levelProgressBarFirstItem),
    arrow: atScreenDensity(levelProgressBarArrow),
    hexagon: atScreenDensity(levelProgressBarHexagon),
  },
  checkOk: atScreenDensity(checkOk),
  notVerified: atScreenDensity(notVerified),
  badgePlaceholder: atScreenDensity(badgesBadgePlaceholder),
  badgeEmpty: atScreenDensity(badgesBadgeEmpty),
  levelBg: atScreenDensity(levelBg),
  xpIcon: atScreenDensity(xpIcon),
  tovraCoin: atScreenDensity(tovraCoin),
  tovraLogo: atScreenDensity(tovraLogo),
  mediaAdd: atScreenDensity(mediaAdd),
  trashCan: atScreenDensity(trashCan),
  checkboxEmpty: atScreenDensity(checkboxEmpty),
  checkboxFilled: atScreenDensity(checkboxFilled),
  pauseIco: atScreenDensity(pauseIco),
  grabCoinsBackground: atScreenDensity(freeCoins),
  grabCoinsModalBackground: atScreenDensity(freeCoins),
  selfieExample: atScreenDensity(selfieExample),
  lights5: atScreenDensity(lights5),
  lights6: atScreenDensity(lights6),
  boostInappIcon: atScreenDensity(boostInappIcon),
  invitesInappIcon: atScreenDensity(invitesInappIcon),
  likeInappIcon: atScreenDensity(likeInappIcon),
  superlikeInappIcon: atScreenDensity(superlikeInappIcon),
  emailOkInappIcon: atScreenDensity(emailOkInappIcon),
  emailErrorInappIcon: atScreenDensity(emailErrorInappIcon),
  starOutline: atScreenDensity(starOutline),
  pushPromptEmblem: atScreenDensity(pushPromptEmblem),
}
