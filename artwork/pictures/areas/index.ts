import type { PicturesByName } from '../picture'
import { accountPictures, unusedPictures } from './account'
import { chatsPictures } from './chats'
import { contactsPictures } from './contacts'
import { quizPictures } from './quiz'
import { commonPictures } from './shell'
import { shopPictures } from './shop'
import { signInPictures } from './sign-in'
import { swipesPictures } from './swipes'
import { totemPictures } from './totem'

/** The pictures in `src/resources/assets`, by area of the application. `render.ts` creates an index file for each. */
export const picturesByArea: Record<string, PicturesByName> = {
  shell: commonPictures,
  'sign-in': signInPictures,
  quiz: quizPictures,
  swipes: swipesPictures,
  chats: chatsPictures,
  contacts: contactsPictures,
  totem: totemPictures,
  shop: shopPictures,
  account: accountPictures,
  'not-shown': unusedPictures,
}
