import { TotemCustomizationCategory } from '@/core/enums'

interface OutfitItem {
  id: string
  category: TotemCustomizationCategory
  name: string
  /** Everybody owns what costs nothing. */
  price: number
  /** Comes as a gift or in a ready-made look; the shop doesn't list it. */
  nonTradable: boolean
}

const { Eyes, SkinTones, Accessories, Rooms } = TotemCustomizationCategory

const items = (category: TotemCustomizationCategory, table: Record<string, readonly [name: string, price: number]>) =>
  Object.entries(table).map(
    ([key, [name, price]]): OutfitItem => ({
      id: `${category}-${key}`,
      category,
      name,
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
    black: ['Midnight', 150],
    brown: ['Hazelnut', 100],
    evil: ['Evil Genius', 200],
    green: ['Green', 100],
    crush: ['Crush', 100],
    neon: ['Neon', 100],
    purple: ['Purple', 100],
  }),
  ...items(SkinTones, {
    'default-skin': ['Classic', 0],
    rainbowy: ['Rainbowy', 0],
    bubbly: ['Bubbly', 0],
    cosmo: ['Cosmo', 0],
    deroda: ['Deroda', 70],
    radio: ['Radio', 300],
    flames: ['Flames', 100],
    vampyrus: ['Vampyrus', 100],
    lagoon: ['Lagoon', 250],
    daisy: ['Daisy', 250],
    chamomile: ['Chamomile', 250],
    pinguinium: ['Pinguinium', 300],
    lateness: ['Fashionably Late', 500],
    tattoo: ['Tattoo', 500],
    louis: ['Louis', 200],
    forest: ['Forest', 100],
    pink: ['Pink', 100],
  }),
  ...items(Accessories, {
    default: ['Nothing at All', 0],
    'rainbow-glance': ['Rainbow Glance', 0],
    'lgbt-cloak': ['Pride Cloak', 0],
    cherry: ['Cherry on Top', 100],
    coffee: ['Coffee to Go', 150],
    proudy: ['Proudy', 300],
    'heart-balloon': ['Heart Balloon', 30],
    leaves: ['Leaves', 200],
    'vampire-cloak': ['Vampire Cloak', 300],
    fire: ['Fire', 300],
    'yellow-cloak': ['Yellow Cloak', 200],
    'disco-stuff': ['Disco Kit', 400],
    'pride-stuff': ['Pride Kit', 600],
    'louis-stuff': ['Louis Kit', 500],
    'home-stuff': ['Homebody Kit', 500],
  }),
  ...items(Rooms, {
    'green-grass': ['Green Grass', 500],
    sleep: ['Bedroom', 500],
    meditation: ['Quiet Room', 500],
    'work-out': ['Gym', 500],
    fantasy: ['Fantasy', 500],
    kitchen: ['Kitchen', 500],
  }),
]

/** Ready-made looks of up to three items. */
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
