import { emojiPictures } from '../catalogues/emoji-pictures'

/** The emoji on the photos of the invented people. Each photo shows a person with one of these emoji. */
export const emojiOnPhotos = [
  'palm-tree',
  'evergreen-tree',
  'sunflower',
  'guitar',
  'hot-beverage',
  'books',
  'bicycle',
  'headphone',
  'camera',
  'airplane',
  'skateboard',
  'potted-plant',
  'pizza',
  'dog-face',
  'balloon',
  'rainbow',
] as const

/** The emoji that each GIF shows, by the title of the GIF. */
export const emojiByGifTitle: Record<string, string> = {
  'hello waving hand': 'waving-hand',
  'love red heart': 'red-heart',
  'party time': 'party-popper',
  'wow amazing': 'star-struck',
  'laughing so hard lol': 'face-with-tears-of-joy',
  'happy cat': 'cat-face',
  'good dog': 'dog-face',
  'pizza night': 'pizza',
  'dance disco': 'mirror-ball',
  'this is fire': 'fire',
  'good night moon': 'crescent-moon',
  'thank you': 'folded-hands',
  'unicorn magic': 'unicorn',
  'rocket go': 'rocket',
  'coffee first': 'hot-beverage',
  'sad crying': 'loudly-crying-face',
}

export const emojiInUse = new Set([
  ...emojiPictures.map(({ emoji }) => emoji),
  ...emojiOnPhotos,
  ...Object.values(emojiByGifTitle),
])
