import { images } from '@/resources/images'
import { strings } from '@/resources/strings'

/** Advice on good photos and videos. The first picture of each hint is a good example, the others are bad examples. */
export const photoHints = [
  {
    hintTitle: strings['add-content-hint1-title'],
    hintDescription: strings['add-content-hint1-desc'],
    hintImages: [images.hint1Image1, images.hint1Image2, images.hint1Image3, images.hint1Image4],
  },
  {
    hintTitle: strings['add-content-hint2-title'],
    hintDescription: strings['add-content-hint2-desc'],
    hintImages: [images.hint2Image1, images.hint2Image2, images.hint2Image3, images.hint2Image4],
  },
  {
    hintTitle: strings['add-content-hint3-title'],
    hintDescription: strings['add-content-hint3-desc'],
    hintImages: [images.hint3Image1, images.hint3Image2, images.hint3Image3, images.hint3Image4],
  },
]
