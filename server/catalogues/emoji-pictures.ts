import { badges } from '@/resources/catalogues/badges'
import { stickerPacks } from './stickers'

export type EmojiPictureStyle = 'card' | 'plain' | 'sticker' | 'medal' | 'frame'

export interface EmojiPicture {
  /**
   * The path in the picture's URL. Pictures of quiz answers and badges have URLs on the resource host, others on the
   * API host.
   */
  path: string
  /** The name of the emoji in the open set "Fluent Emoji". */
  emoji: string
  /** The two colors of the picture's gradient. Pictures with the look "plain" or "sticker" have no gradient. */
  colors: readonly [light: string, deep: string]
  look: EmojiPictureStyle
}

const peach = ['#ffe3c2', '#ffa873'] as const
const coral = ['#ffd8cc', '#f88c7d'] as const
const honey = ['#fff0bd', '#fac35c'] as const
const mint = ['#dcf6da', '#7fcfa2'] as const
const sky = ['#d8ecff', '#82b6f7'] as const
const lilac = ['#e6dcff', '#a48bf3'] as const
const rose = ['#ffdcea', '#f68fb6'] as const
const night = ['#8e84e8', '#4a3f9e'] as const

const medals = {
  common: ['#ffd9b0', '#e08a52'],
  uncommon: ['#d9ecff', '#7398dd'],
  rare: ['#fff0a8', '#eda51f'],
} as const

const quizAnswers: Record<string, readonly [emoji: string, colors: EmojiPicture['colors']]> = {
  'quiz-food-pizza': ['pizza', peach],
  'quiz-food-noodles': ['steaming-bowl', night],
  'quiz-food-soup': ['pot-of-food', honey],
  'quiz-food-salad': ['green-salad', mint],
  'quiz-friends-hero': ['person-superhero', sky],
  'quiz-friends-clown': ['clown-face', rose],
  'quiz-friends-mastermind': ['detective', lilac],
  'quiz-friends-snacks': ['popcorn', honey],
  'quiz-party-dance': ['mirror-ball', lilac],
  'quiz-party-karaoke': ['microphone', rose],
  'quiz-party-kitchen': ['cooking', peach],
  'quiz-party-cat': ['cat', mint],
  'quiz-party-games': ['game-die', sky],
  'quiz-party-stars': ['crescent-moon', night],
  'quiz-artist-pop': ['singer', rose],
  'quiz-artist-band': ['guitar', coral],
  'quiz-artist-dj': ['headphone', sky],
  'quiz-artist-orchestra': ['violin', honey],
}

const treats: Record<string, string> = {
  'carrot-flavor-canned-food': 'carrot',
  'spinach-flavor-canned-food': 'leafy-green',
  'dry-kibble': 'bone',
  noodles: 'takeout-box',
  'avo-toast-and-egg': 'avocado',
  pancakes: 'pancakes',
  'fruit-salad': 'strawberry',
  'shrimp-steamed-bao': 'dumpling',
  'ice-cream': 'soft-ice-cream',
  'bubble-tea': 'bubble-tea',
  'space-ramen': 'steaming-bowl',
  'sushi-rolls': 'sushi',
  'super-nekozushi': 'bento-box',
  crayons: 'crayon',
  'rubiks-cube': 'puzzle-piece',
  'quantum-physics': 'alembic',
  'game-console': 'video-game',
  'over-ear-headphones': 'headphone',
  skateboard: 'skateboard',
  'ball-pit-with-toys': 'teddy-bear',
  'vr-glasses': 'goggles',
  'red-telephone-box': 'telephone',
  'facetime-frame': 'selfie',
  smartphone: 'mobile-phone',
  'your-clone': 'nesting-dolls',
  'your-super-clone': 'person-superhero',
  pridebow: 'ribbon',
  xylophone: 'musical-keyboard',
  'fluffy-sweets': 'lollipop',
  meowburger: 'hamburger',
  'happy-unicorn': 'unicorn',
  'little-twinkles': 'sparkles',
}

const rewards: Record<string, string> = {
  coins: 'coin',
  leaves: 'four-leaf-clover',
  invite: 'love-letter',
  superlike: 'glowing-star',
  boost: 'rocket',
}

const badgeEmoji: Record<string, string> = {
  'upload3media-nowYouSeeMe': 'camera-with-flash',
  'earn100xp-zerotoHundred': 'hundred-points',
  'get1match-firstSpark': 'sparkles',
  'unlock1totem-shapeShifter': 'disguised-face',
  'get10likes-risingStar': 'glowing-star',
  'earn200coins-golddiggerJr': 'pick',
  'complete10tasks-taskBunny': 'rabbit-face',
  'earn5badges-badgerJr': 'badger',
  'update1Totem-faceshopping': 'shopping-bags',
  'use3superpower-hocusPocus': 'magic-wand',
  'verifyProfile-blueCheckRoyalty': 'crown',
  'upload5video-superstar': 'clapper-board',
  'get10matchers-tenTimesCharm': 'four-leaf-clover',
  'complete40tasks-taskMaster': 'clipboard',
  'swipe25-justStarting': 'hatching-chick',
  'swipe500-swipeMachine': 'robot',
  'signin1pride-timeOfTheYear': 'rainbow',
  'place1pridebadge-trueAlly': 'heart-hands',
  'pride1totem-outProud': 'rainbow-flag',
  'send100messages-conversationStarter': 'hot-beverage',
  'send100emoji-emojiRevival': 'smiling-face-with-sunglasses',
  'send500messages-messageMachine': 'fax-machine',
  'unlock5totem-anthropologistJr': 'magnifying-glass-tilted-left',
  'get50likes-crushOfTheDay': 'heart-with-arrow',
  'earn666credits-coinsOfTheBeast': 'smiling-face-with-horns',
  'earn1000xp-doneItAll': 'trophy',
  'achieve12totem-anthropologist': 'compass',
  'collect15badges-falleristMuch': 'framed-picture',
  'get100likes-heartbreaker': 'broken-heart',
  'get5superlikes-superLikeable': 'star-struck',
  'swipe1000-swipower': 'flexed-biceps',
  'get100match-multiLove': 'revolving-hearts',
  'earn1000coins-goldenPool': 'money-bag',
  'buy1000credits-makeItRain': 'money-with-wings',
  'send1000messages-convoCombo': 'megaphone',
  'swipe5000-swipetastic': 'comet',
  'get500likes-ultimateCrush': 'smiling-face-with-hearts',
  'complete70tasks-taskGenius': 'brain',
  'get100superlikes-dreamlover': 'last-quarter-moon-face',
  'swipe10000-swipezilla': 't-rex',
}

const plain = (folder: string, names: Record<string, string>, colors: EmojiPicture['colors']) =>
  Object.entries(names).map(([name, emoji]): EmojiPicture => {
    return { path: `/images/${folder}/${name}.png`, emoji, colors, look: name.endsWith('-frame') ? 'frame' : 'plain' }
  })

/** The pictures of quiz answers, treats, rewards, badges and stickers. All except "facetime-frame" show an emoji. */
export const emojiPictures: readonly EmojiPicture[] = [
  ...Object.entries(quizAnswers).map(([name, [emoji, colors]]): EmojiPicture => {
    return { path: `/images/${name}.png`, emoji, colors, look: 'card' }
  }),
  ...plain('consumables/tovra', treats, peach),
  ...plain('rewards', rewards, honey),
  ...badges.map(({ badgeId, type }): EmojiPicture => {
    return {
      path: `/badges/${badgeId}.png`,
      emoji: badgeEmoji[badgeId] ?? 'sports-medal',
      colors: medals[type],
      look: 'medal',
    }
  }),
  ...Object.entries(stickerPacks).flatMap(([pack, stickers]) =>
    Object.entries(stickers).map(([name, emoji]): EmojiPicture => {
      return { path: `/images/stickers/tovra/${pack}/${name}.png`, emoji, colors: lilac, look: 'sticker' }
    }),
  ),
]

const picturesByPath = new Map(emojiPictures.map((picture) => [picture.path, picture]))

export const findEmojiPicture = (path: string): EmojiPicture | undefined => picturesByPath.get(path)
