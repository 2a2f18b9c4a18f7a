// Written by "npm run artwork" from artwork/pictures.
import whiteGradient from '../assets/white-gradient.webp'
import whiteGradientLarge from '../assets/white-gradient-large.webp'
import pinkRing from '../assets/pink-ring.webp'
import pinkRings from '../assets/pink-rings.webp'
import pinkRingFilled from '../assets/pink-ring-filled.webp'
import pinkX from '../assets/pink-x.webp'
import blueX from '../assets/blue-x.webp'
import pinkXs from '../assets/pink-xs.webp'
import cube from '../assets/cube.webp'
import threeCubes from '../assets/three-cubes.webp'
import cubesWithRing from '../assets/cubes-with-ring.webp'
import sphere from '../assets/sphere.webp'
import brainIcon from '../assets/brain-icon.webp'
import pinkHeartIcon from '../assets/pink-heart-icon.webp'
import likeArm from '../assets/like-arm.webp'
import figure from '../assets/figure.webp'
import hands from '../assets/hands.webp'
import whiteRing from '../assets/white-ring.webp'
import purpleCylinder from '../assets/purple-cylinder.webp'
import colorRing from '../assets/color-ring.webp'
import whiteLines from '../assets/white-lines.webp'
import signUpIcons from '../assets/sign-up-icons.webp'
import socialSocialSave from '../assets/social/social-save.webp'
import socialSocialMessendger from '../assets/social/social-messendger.webp'
import socialSocialSnapchat from '../assets/social/social-snapchat.webp'
import socialSocialTwitter from '../assets/social/social-twitter.webp'
import socialSocialFacebook from '../assets/social/social-facebook.webp'
import hiddentDescriptionPlaceholder from '../assets/hiddent-description-placeholder.webp'
import hiddentTotemLock from '../assets/hiddent-totem-lock.webp'
import purpleLevelEmblem from '../assets/purple-level-emblem.webp'
import orangeLevelEmblem from '../assets/orange-level-emblem.webp'
import { getImageForScreen } from './screen-density'

export const quiz = {
  whiteGradient: whiteGradient,
  whiteGradientLarge: whiteGradientLarge,
  pinkRing: getImageForScreen(pinkRing),
  pinkRings: getImageForScreen(pinkRings),
  pinkRingFilled: getImageForScreen(pinkRingFilled),
  pinkX: getImageForScreen(pinkX),
  blueX: getImageForScreen(blueX),
  pinkXs: getImageForScreen(pinkXs),
  cube: getImageForScreen(cube),
  threeCubes: getImageForScreen(threeCubes),
  cubesWithRing: getImageForScreen(cubesWithRing),
  sphere: getImageForScreen(sphere),
  brainIcon: getImageForScreen(brainIcon),
  pinkHeartIcon: getImageForScreen(pinkHeartIcon),
  likeArm: getImageForScreen(likeArm),
  figure: getImageForScreen(figure),
  hands: getImageForScreen(hands),
  whiteRing: getImageForScreen(whiteRing),
  purpleCylinder: getImageForScreen(purpleCylinder),
  colorRing: getImageForScreen(colorRing),
  whiteLines: getImageForScreen(whiteLines),
  signUpIcons: getImageForScreen(signUpIcons),
  socialSave: getImageForScreen(socialSocialSave),
  socialMessendger: getImageForScreen(socialSocialMessendger),
  socialSnapchat: getImageForScreen(socialSocialSnapchat),
  socialTwitter: getImageForScreen(socialSocialTwitter),
  socialFacebook: getImageForScreen(socialSocialFacebook),
  hiddentDescriptionPlaceholder: getImageForScreen(hiddentDescriptionPlaceholder),
  hiddentTotemLock: getImageForScreen(hiddentTotemLock),
  purpleLevelEmblem: getImageForScreen(purpleLevelEmblem),
  orangeLevelEmblem: getImageForScreen(orangeLevelEmblem),
}
