// Written by "npm run artwork" from artwork/pictures.
import filterIcon from '../assets/filter-icon.webp'
import whiteHeart from '../assets/white-heart.webp'
import appreciateIcon from '../assets/appreciate-icon.webp'
import profileChat from '../assets/profile-chat.webp'
import profileLike from '../assets/profile-like.webp'
import profileSuperlike from '../assets/profile-superlike.webp'
import superHeartIcon from '../assets/super-heart-icon.webp'
import sendIcon from '../assets/send-icon.webp'
import cardsIconWhite from '../assets/cards-icon-white.webp'
import tovraIconWhite from '../assets/tovra-icon-white.webp'
import newStarsBannerBackground from '../assets/new-stars-banner-background.webp'
import xxShapes from '../assets/xx-shapes.webp'
import orangeShapes from '../assets/orange-shapes.webp'
import valentinesDayValentinesProfileButtonBackground from '../assets/valentines-day/valentines-profile-button-background.webp'
import valentinesDayValentinesGradientFill from '../assets/valentines-day/valentines-gradient-fill.webp'
import perfetMatchPerfectMatchBall from '../assets/perfet-match/perfect-match-ball.webp'
import perfetMatchPerfectMatchHeart from '../assets/perfet-match/perfect-match-heart.webp'
import perfetMatchPerfectMatchCube from '../assets/perfet-match/perfect-match-cube.webp'
import perfetMatchPerfectMatchSpiral from '../assets/perfet-match/perfect-match-spiral.webp'
import perfetMatchPerfectMatchGlassVioletSource from '../assets/perfet-match/perfect-match-glass-violet-source.webp'
import perfetMatchPerfectMatchGlassBlueSource from '../assets/perfet-match/perfect-match-glass-blue-source.webp'
import perfetMatchPerfectMatchStar from '../assets/perfet-match/perfect-match-star.webp'
import perfetMatchPerfectMatchBannerDesc1 from '../assets/perfet-match/perfect-match-banner-desc-1.webp'
import perfetMatchPerfectMatchBannerDesc2 from '../assets/perfet-match/perfect-match-banner-desc-2.webp'
import perfetMatchPerfectMatchBannerDesc3 from '../assets/perfet-match/perfect-match-banner-desc-3.webp'
import perfetMatchPerfectMatchWand from '../assets/perfet-match/perfect-match-wand.webp'
import plusIconWhite from '../assets/plus-icon-white.webp'
import addContentHint1Image1 from '../assets/add-content/hint1-image1.webp'
import addContentHint1Image2 from '../assets/add-content/hint1-image2.webp'
import addContentHint1Image3 from '../assets/add-content/hint1-image3.webp'
import addContentHint1Image4 from '../assets/add-content/hint1-image4.webp'
import addContentHint2Image1 from '../assets/add-content/hint2-image1.webp'
import addContentHint2Image2 from '../assets/add-content/hint2-image2.webp'
import addContentHint2Image3 from '../assets/add-content/hint2-image3.webp'
import addContentHint2Image4 from '../assets/add-content/hint2-image4.webp'
import addContentHint3Image1 from '../assets/add-content/hint3-image1.webp'
import addContentHint3Image2 from '../assets/add-content/hint3-image2.webp'
import addContentHint3Image3 from '../assets/add-content/hint3-image3.webp'
import addContentHint3Image4 from '../assets/add-content/hint3-image4.webp'
import iconOk from '../assets/icon-ok.webp'
import iconClose from '../assets/icon-close.webp'
import zodiacsAries from '../assets/zodiacs/aries.webp'
import zodiacsTaurus from '../assets/zodiacs/taurus.webp'
import zodiacsGemini from '../assets/zodiacs/gemini.webp'
import zodiacsCancer from '../assets/zodiacs/cancer.webp'
import zodiacsLeo from '../assets/zodiacs/leo.webp'
import zodiacsVirgo from '../assets/zodiacs/virgo.webp'
import zodiacsLibra from '../assets/zodiacs/libra.webp'
import zodiacsScorpio from '../assets/zodiacs/scorpio.webp'
import zodiacsSagittarius from '../assets/zodiacs/sagittarius.webp'
import zodiacsCapricorn from '../assets/zodiacs/capricorn.webp'
import zodiacsAquarius from '../assets/zodiacs/aquarius.webp'
import zodiacsPisces from '../assets/zodiacs/pisces.webp'
import { getImageForScreen } from './screen-density'

/**
 * Picture table built when this module is first evaluated: each import is a picture reference
 * typed as a number, and getImageForScreen turns it into the value stored here, so the choice is
 * made once and not per render. Keys drop the folder part of the import name:
 * perfetMatchPerfectMatchBall becomes perfectMatchBall, and addContentHint1Image1 becomes
 * hint1Image1. Pictures from several folders therefore share one flat set of keys, and two files
 * with the same name would claim the same key. Only the zodiac signs are nested, so a lower-case
 * sign name such as 'leo' can index ZodiacImages directly. Changes made by hand are lost when the
 * artwork script writes the file again.
 */
export const swipes = {
  filterIcon: getImageForScreen(filterIcon),
  whiteHeart: getImageForScreen(whiteHeart),
  appreciateIcon: getImageForScreen(appreciateIcon),
  profileChat: getImageForScreen(profileChat),
  profileLike: getImageForScreen(profileLike),
  profileSuperlike: getImageForScreen(profileSuperlike),
  superHeartIcon: getImageForScreen(superHeartIcon),
  sendIcon: getImageForScreen(sendIcon),
  cardsIconWhite: getImageForScreen(cardsIconWhite),
  tovraIconWhite: getImageForScreen(tovraIconWhite),
  newStarsBannerBackground: getImageForScreen(newStarsBannerBackground),
  xxShapes: getImageForScreen(xxShapes),
  orangeShapes: getImageForScreen(orangeShapes),
  valentinesProfileButtonBackground: getImageForScreen(valentinesDayValentinesProfileButtonBackground),
  valentinesGradientFill: getImageForScreen(valentinesDayValentinesGradientFill),
  perfectMatchBall: getImageForScreen(perfetMatchPerfectMatchBall),
  perfectMatchHeart: getImageForScreen(perfetMatchPerfectMatchHeart),
  perfectMatchCube: getImageForScreen(perfetMatchPerfectMatchCube),
  perfectMatchSpiral: getImageForScreen(perfetMatchPerfectMatchSpiral),
  perfectMatchGlassVioletSource: getImageForScreen(perfetMatchPerfectMatchGlassVioletSource),
  perfectMatchGlassBlueSource: getImageForScreen(perfetMatchPerfectMatchGlassBlueSource),
  perfectMatchStar: getImageForScreen(perfetMatchPerfectMatchStar),
  perfectMatchBannerDesc1: getImageForScreen(perfetMatchPerfectMatchBannerDesc1),
  perfectMatchBannerDesc2: getImageForScreen(perfetMatchPerfectMatchBannerDesc2),
  perfectMatchBannerDesc3: getImageForScreen(perfetMatchPerfectMatchBannerDesc3),
  perfectMatchWand: getImageForScreen(perfetMatchPerfectMatchWand),
  plusIconWhite: getImageForScreen(plusIconWhite),
  hint1Image1: getImageForScreen(addContentHint1Image1),
  hint1Image2: getImageForScreen(addContentHint1Image2),
  hint1Image3: getImageForScreen(addContentHint1Image3),
  hint1Image4: getImageForScreen(addContentHint1Image4),
  hint2Image1: getImageForScreen(addContentHint2Image1),
  hint2Image2: getImageForScreen(addContentHint2Image2),
  hint2Image3: getImageForScreen(addContentHint2Image3),
  hint2Image4: getImageForScreen(addContentHint2Image4),
  hint3Image1: getImageForScreen(addContentHint3Image1),
  hint3Image2: getImageForScreen(addContentHint3Image2),
  hint3Image3: getImageForScreen(addContentHint3Image3),
  hint3Image4: getImageForScreen(addContentHint3Image4),
  iconOk: getImageForScreen(iconOk),
  iconClose: getImageForScreen(iconClose),
  ZodiacImages: {
    aries: getImageForScreen(zodiacsAries),
    taurus: getImageForScreen(zodiacsTaurus),
    gemini: getImageForScreen(zodiacsGemini),
    cancer: getImageForScreen(zodiacsCancer),
    leo: getImageForScreen(zodiacsLeo),
    virgo: getImageForScreen(zodiacsVirgo),
    libra: getImageForScreen(zodiacsLibra),
    scorpio: getImageForScreen(zodiacsScorpio),
    sagittarius: getImageForScreen(zodiacsSagittarius),
    capricorn: getImageForScreen(zodiacsCapricorn),
    aquarius: getImageForScreen(zodiacsAquarius),
    pisces: getImageForScreen(zodiacsPisces),
  },
}
