import { TotemType } from '@/core/enums'

/**
 * The skins, which are complete looks. Don't change a skin's `name`, because the 3D view finds the skin by its name.
 */
const skins = {
  'rainbow-glance': { name: 'Rainbow glance', price: 250, description: 'Seven colors, one look' },
  'prideful-twinkles': { name: 'Prideful Twinkles', price: 750, description: 'Sparkles with a cause' },
  bubbly: { name: 'Bubbly', price: 100, description: 'Shake well before hugging' },
  proud: { name: 'Proud', price: 0, description: 'Fits everybody, always' },
  rainbowy: { name: 'Rainbowy', price: 500, description: 'For when the weather needs help' },
  proudy: { name: 'Proudy', price: 1000, description: 'The whole parade in one coat' },
  deroda: { name: 'Deroda', price: 100, description: 'Sunday best, any day' },
  'radio-attractive': { name: 'Radio-attractive', price: 100, description: 'Glows on every frequency' },
  'red-zeppelin': { name: 'Red zeppelin', price: 150, description: 'Light as air, loud as rock' },
  flames: { name: 'Flames', price: 100, description: 'Comes with its own heating' },
  vampyrus: { name: 'Vampyrus', price: 500, description: 'Best after sunset' },
  'impulse-drinker': { name: 'Impulse Drinker', price: 250, description: 'One more oat latte, please' },
  mirrorballed: { name: 'Mirrorballed', price: 100, description: 'The party is wherever you stand' },
  sleepyhead: { name: 'Sleepyhead', price: 250, description: 'Five more minutes, in cotton' },
  '2-blessd': { name: '2 Blessd', price: 250, description: 'Halo sold separately' },
  'bone-idle': { name: 'Bone Idle', description: 'Too lazy to go on sale' },
  technicolor: { name: 'Technicolor', price: 0, description: 'Every idea gets its own color' },
  lilac: { name: 'Lilac', price: 0, description: 'Soft to look at, sharp to talk to' },
  blackleg: { name: 'Blackleg', price: 0, description: 'Eight socks, all of them matching' },
  amala: { name: 'Amala', price: 0, description: 'As gentle as it sounds' },
  mercury: { name: 'Mercury', price: 0, description: 'Cool, shiny, slightly nervous' },
  curacao: { name: 'Curaçao', price: 0, description: 'On vacation since birth' },
  pearl: { name: 'Pearl', price: 0, description: 'Found it, cleaned it, kept it' },
  'robo-sequin': { name: 'Robo Sequin', price: 0, description: 'Bolts, but make it fashion' },
  azureus: { name: 'Azureus', price: 0, description: 'Blue moon, happy howl' },
  'sapphire-pink': { name: 'Sapphire Pink', price: 0, description: 'A secret, worn on the outside' },
  'venom-teal': { name: 'Venom Teal', price: 0, description: 'Looks dangerous, drinks tea' },
  'space-black': { name: 'Space Black', price: 0, description: 'Room for a few more stars' },
} as const

export type SkinIdEnding = keyof typeof skins

/** For each kind of totem, a free skin. No other kind of totem has this skin. */
export const exclusiveFreeSkins: Record<TotemType, SkinIdEnding> = {
  [TotemType.Lally]: 'technicolor',
  [TotemType.Kittysu]: 'lilac',
  [TotemType.EniA]: 'blackleg',
  [TotemType.Slolu]: 'amala',
  [TotemType.Duchu]: 'mercury',
  [TotemType.Emion]: 'curacao',
  [TotemType.Lachin]: 'pearl',
  [TotemType.ExEl]: 'robo-sequin',
  [TotemType.Woffy]: 'azureus',
  [TotemType.Lighy]: 'sapphire-pink',
  [TotemType.Isum]: 'venom-teal',
  [TotemType.Joouz]: 'space-black',
}

interface TotemSkin {
  id: string
  ending: SkinIdEnding
  name: string
  description: string
  /** False for free skins. Each totem has two of them. */
  paid: boolean
  price?: number
}

/** These skins support a charity. */
export const charitySkins: readonly SkinIdEnding[] = ['proudy', 'rainbowy', 'rainbow-glance', 'prideful-twinkles']

const skinId = (totemId: TotemType, ending: SkinIdEnding) =>
  totemId === TotemType.Kittysu && ending === 'flames' ? 'skin-body-kittysu-ablaze' : `skin-body-${totemId}-${ending}`

/** Returns the skins of a kind of totem. */
export const getTotemSkins = (totemId: TotemType): TotemSkin[] => {
  const endings: SkinIdEnding[] = [
    'rainbow-glance',
    'prideful-twinkles',
    'bubbly',
    'proud',
    'rainbowy',
    'proudy',
    exclusiveFreeSkins[totemId],
    'deroda',
    'radio-attractive',
    'red-zeppelin',
    'flames',
    'vampyrus',
    'impulse-drinker',
    'mirrorballed',
    'sleepyhead',
    '2-blessd',
    'bone-idle',
  ]
  return endings.map((ending) => {
    const skin: { name: string; description: string; price?: number } = skins[ending]
    return { id: skinId(totemId, ending), ending, paid: skin.price !== 0, ...skin }
  })
}
