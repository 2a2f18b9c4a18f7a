import { images } from './index'

/** What a button shows once it has been pressed. */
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
