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
import { atScreenDensity } from './screen-density'

export const quiz = {
  whiteGradient: whiteGradient,
  whiteGradientLarge: whiteGradientLarge,
  pinkRing: atScreenDensity(pinkRing),
  pinkRings: atScreenDensity(pinkRings),
  pinkRingFilled: atScreenDensity(pinkRingFilled),
  pinkX: atScreenDensity(pinkX),
  blueX: atScreenDensity(blueX),
  pinkXs: atScreenDensity(pinkXs),
  cube: atScreenDensity(cube),
  threeCubes: atScreenDensity(threeCubes),
  cubesWithRing: atScreenDensity(cubesWithRing),
  sphere: atScreenDensity(sphere),
  brainIcon: atScreenDensity(brainIcon),
  pinkHeartIcon: atScreenDensity(pinkHeartIcon),
  likeArm: atScreenDensity(likeArm),
  figure: atScreenDensity(figure),
  hands: atScreenDensity(hands),
  whiteRing: atScreenDensity(whiteRing),
  purpleCylinder: atScreenDensity(purpleCylinder),
  colorRing: atScreenDensity(colorRing),
  whiteLines: atScreenDensity(whiteLines),
  signUpIcons: atScreenDensity(signUpIcons),
  socialSave: atScreenDensity(socialSocialSave),
  socialMessendger: atScreenDensity(socialSocialMessendger),
  socialSnapchat: atScreenDensity(socialSocialSnapchat),
  socialTwitter: atScreenDensity(socialSocialTwitter),
  socialFacebook: atScreenDensity(socialSocialFacebook),
  hiddentDescriptionPlaceholder: atScreenDensity(hiddentDescriptionPlaceholder),
  hiddentTotemLock: atScreenDensity(hiddentTotemLock),
  purpleLevelEmblem: atScreenDensity(purpleLevelEmblem),
  orangeLevelEmblem: atScreenDensity(orangeLevelEmblem),
}
