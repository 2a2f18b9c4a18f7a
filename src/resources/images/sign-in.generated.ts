// Written by "npm run artwork" from artwork/pictures.
import appleIcon from '../assets/apple-icon.webp'
import googleIcon from '../assets/google-icon.webp'
import snapchatIcon from '../assets/snapchat-icon.webp'
import mailIcon from '../assets/mail-icon.webp'
import errorIndicator from '../assets/error-indicator.webp'
import resetPassword from '../assets/reset-password.webp'
import tovraQuizStart from '../assets/tovra-quiz-start.webp'
import blurredTotem from '../assets/blurred-totem.webp'
import triangleBlur from '../assets/triangle-blur.webp'
import instagramIcon from '../assets/instagram-icon.webp'
import tiktokIcon from '../assets/tiktok-icon.webp'
import { getImageForScreen } from './screen-density'

export const signIn = {
  appleIcon: getImageForScreen(appleIcon),
  googleIcon: getImageForScreen(googleIcon),
  snapchatIcon: getImageForScreen(snapchatIcon),
  mailIcon: getImageForScreen(mailIcon),
  errorIndicator: getImageForScreen(errorIndicator),
  resetPassword: getImageForScreen(resetPassword),
  tovraQuizStart: getImageForScreen(tovraQuizStart),
  blurredTotem: blurredTotem,
  triangleBlur: triangleBlur,
  instagramIcon: getImageForScreen(instagramIcon),
  tiktokIcon: getImageForScreen(tiktokIcon),
}
