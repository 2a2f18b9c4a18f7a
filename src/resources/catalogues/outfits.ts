import { TotemCustomizationCategory } from '@/core/enums'

interface OutfitItem {
  id: string
  category: TotemCustomizationCategory
  name: string
  description?: string
  /** In coins. Every user owns the items that cost 0. */
  price: number
  /** Whether the shop doesn't sell the item separately. Users get such an item with a ready-made look. */
  nonTradable: boolean
}

const { Eyes, SkinTones, Accessories, Rooms } = TotemCustomizationCategory

type Row = readonly [name: string, price: number, description?: string]

const items = (category: TotemCustomizationCategory, table: Record<string, Row>) =>
  Object.entries(table).map(
    ([key, [name, price, description]]): OutfitItem => ({
      id: `${category}-${key}`,
      category,
      name,
      description,
      price,
      nonTradable: ['disco-stuff', 'pride-stuff', 'home-stuff'].includes(key),
    }),
  )

export const outfitItems: readonly OutfitItem[] = [
  ...items(Eyes, {
    default: ['Classic', 0],
    blue: ['Blue', 0],
    grey: ['Grey', 0],
    'smile-sad': ['Rainy Monday', 0],
    'smile-nah': ['Nah', 0],
    'smile-happy': ['Happy', 0],
    black: ['Midnight', 150, 'Sees in the dark'],
    brown: ['Hazelnut', 100, 'Warm as cocoa'],
    evil: ['Evil Genius', 200, 'Has a plan for you'],
    green: ['Green', 100, 'Fresh as spring'],
    crush: ['Crush', 100, 'Love at first sight'],
    neon: ['Neon', 100, 'Lights on'],
    purple: ['Purple', 100, 'Royal looks'],
  }),
  ...items(SkinTones, {
    'default-skin': ['Classic', 0],
    rainbowy: ['Rainbowy', 0],
    bubbly: ['Bubbly', 0],
    cosmo: ['Cosmo', 0],
    deroda: ['Deroda', 70, 'Born on a bright day'],
    radio: ['Radio', 300, 'Glows a little'],
    flames: ['Flames', 100, 'Handle with care'],
    vampyrus: ['Vampyrus', 100, 'Allergic to sunlight'],
    lagoon: ['Lagoon', 250, 'Always on vacation'],
    daisy: ['Daisy', 250, 'Loves me, loves me not'],
    chamomile: ['Chamomile', 250, 'Keeps calm'],
    pinguinium: ['Pinguinium', 300, 'Dressed for the ice'],
    lateness: ['Fashionably Late', 500, 'Worth the wait'],
    tattoo: ['Tattoo', 500, 'No regrets'],
    louis: ['Louis', 200, 'Not a copy'],
    forest: ['Forest', 100, 'Hard to find in the woods'],
    pink: ['Pink', 100, 'More than a color'],
  }),
  ...items(Accessories, {
    default: ['Nothing at All', 0],
    'rainbow-glance': ['Rainbow Glance', 0],
    'lgbt-cloak': ['Pride Cloak', 0],
    cherry: ['Cherry on Top', 100, 'The best part of the cake'],
    coffee: ['Coffee to Go', 150, 'First this, then talking'],
    proudy: ['Proudy', 300, 'Wear it loud'],
    'heart-balloon': ['Heart Balloon', 30, 'Hold on tight'],
    leaves: ['Leaves', 200, 'Fell right on it'],
    'vampire-cloak': ['Vampire Cloak', 300, 'For dramatic exits'],
    fire: ['Fire', 300, 'Brings its own warmth'],
    'yellow-cloak': ['Yellow Cloak', 200, 'A hero in the rain'],
    'disco-stuff': ['Disco Kit', 400, 'Saturday, all week'],
    'pride-stuff': ['Pride Kit', 600, 'The whole parade'],
    'louis-stuff': ['Louis Kit', 500, 'Arrives with luggage'],
    'home-stuff': ['Homebody Kit', 500, 'Not going out tonight'],
  }),
  ...items(Rooms, {
    'green-grass': ['Green Grass', 500, 'No mowing needed'],
    sleep: ['Bedroom', 500, 'Five more minutes'],
    meditation: ['Quiet Room', 500, 'Breathe in, breathe out'],
    'work-out': ['Gym', 500, 'Leg day, again'],
    fantasy: ['Fantasy', 500, 'Beyond the last page'],
    kitchen: ['Kitchen', 500, 'Something smells good'],
  }),
]

/** Ready-made looks. Each one combines three outfit items: an accessory, a skin tone and eyes. */
export const newSkins = [
  {
    id: 'newSkins-firefly',
    accessoryId: 'accessories-fire',
    skinToneId: 'skinTones-flames',
    eyeId: 'eyes-neon',
    name: 'Firefly',
    description: 'Hot stuff',
  },
  {
    id: 'newSkins-night-shift',
    accessoryId: 'accessories-vampire-cloak',
    skinToneId: 'skinTones-vampyrus',
    eyeId: 'eyes-evil',
    name: 'Night Shift',
    description: 'Sorry, no garlic bread',
  },
  {
    id: 'newSkins-first-date',
    accessoryId: 'accessories-heart-balloon',
    skinToneId: 'skinTones-pink',
    eyeId: 'eyes-crush',
    name: 'First Date',
    description: 'Blushing on purpose',
  },
  {
    id: 'newSkins-monday',
    accessoryId: 'accessories-coffee',
    skinToneId: 'skinTones-lateness',
    eyeId: 'eyes-smile-nah',
    name: 'Monday',
    description: 'Do not talk to it before ten',
  },
  {
    id: 'newSkins-forest-spirit',
    accessoryId: 'accessories-leaves',
    skinToneId: 'skinTones-forest',
    eyeId: 'eyes-green',
    name: 'Forest Spirit',
    description: 'Was here before the path',
  },
  {
    id: 'newSkins-saturday-night',
    accessoryId: 'accessories-disco-stuff',
    skinToneId: 'skinTones-radio',
    eyeId: 'eyes-purple',
    name: 'Saturday Night',
    description: 'Knows the DJ',
  },
  {
    id: 'newSkins-parade',
    accessoryId: 'accessories-pride-stuff',
    skinToneId: 'skinTones-rainbowy',
    eyeId: 'eyes-smile-happy',
    name: 'Parade',
    description: 'Every color invited',
  },
  {
    id: 'newSkins-sofa-season',
    accessoryId: 'accessories-home-stuff',
    skinToneId: 'skinTones-chamomile',
    eyeId: 'eyes-brown',
    name: 'Sofa Season',
    description: 'Plans canceled, happily',
  },
] as const
