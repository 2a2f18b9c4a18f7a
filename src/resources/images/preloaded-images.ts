import { images } from './index'

/** Pictures that usually appear after a press. Browsers load them in advance, so that they appear at once. */
export const preloadedImages = [
  images.valentinesGradientFill,
  images.pinkHeartFilled,
  images.gifActive,
  images.rainbowStickers,
  images.rainbowStickersActive,
  images.cartoonStickersActive,
  images.memStickersActive,
  images.prideStickersActive,
  images.chatMuteIcon,
  images.chatUnmuteIcon,
  images.playIcon,
  images.pauseIcon,
  images.checkboxEmpty,
  images.checkboxFilled,
  ...Object.values(images.TotemCustomizationTabsIcon),
]
