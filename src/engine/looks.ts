import { TotemCustomizationCategory, TotemType } from '@/core/enums'
import { createNameEnum } from './create-name-enum'

// The 3D engine's names for the looks of a totem. The URLs of rendered pictures contain the same names in lower case.

export const UnityTotems = createNameEnum(
  'Dizi',
  'Slon',
  'Enot',
  'Icy',
  'Kiti',
  'Lotty',
  'Monstera',
  'Oct',
  'Ping',
  'Trex',
  'Zoul',
  'Wolf',
)

export const UnitySkins = createNameEnum(
  'Default',
  'Sleep',
  'Meditation',
  'Neon',
  'Toxic',
  'Gay',
  'Kisses',
  'Vampire',
  'Disco',
  'CoffeeCup',
  'Balloon',
  'Fire',
  'Chrome',
  'Gradient',
  'RainbowWings',
  'Prideyes',
  'DiscoPride',
)

export const UnitySuit = createNameEnum(
  'Default',
  'GucciLouis',
  'Green',
  'Cherry',
  'Cozy',
  'Gay',
  'Kisses',
  'RainbowWings',
  'Prideyes',
  'Vampire',
  'Disco',
  'DiscoPride',
  'CoffeeCup',
  'Balloon',
  'Fire',
)

export const UnityLeather = createNameEnum(
  'Default',
  'Gradient',
  'PurpletoGreen',
  'Latex',
  'Penguin',
  'Tattoos',
  'BlueChamomile',
  'PinkChamomile',
  'OrangetoPink',
  'Green',
  'Toxic',
  'Vampire',
  'Fire',
  'Chrome',
  'Kisses',
  'GucciLouis',
  'Cherry',
)

export const UnityEyes = createNameEnum(
  'Default',
  'Black',
  'Blue',
  'Brown',
  'Evil',
  'Gray',
  'Green',
  'Heart',
  'Neon',
  'Purple',
  'SmilesHappy',
  'SmilesNah',
  'SmilesSad',
  'Vampire',
)

export const Rooms = createNameEnum('DefaultRoom', 'AlienRoom', 'FrassAndSky', 'Kitchen', 'NightRoom', 'Sunrise', 'Gym')

export const MobileToUnityTotems = {
  [TotemType.Duchu]: UnityTotems.Trex,
  [TotemType.Emion]: UnityTotems.Zoul,
  [TotemType.EniA]: UnityTotems.Oct,
  [TotemType.ExEl]: UnityTotems.Slon,
  [TotemType.Isum]: UnityTotems.Icy,
  [TotemType.Joouz]: UnityTotems.Monstera,
  [TotemType.Kittysu]: UnityTotems.Kiti,
  [TotemType.Lachin]: UnityTotems.Enot,
  [TotemType.Lally]: UnityTotems.Lotty,
  [TotemType.Lighy]: UnityTotems.Ping,
  [TotemType.Slolu]: UnityTotems.Dizi,
  [TotemType.Woffy]: UnityTotems.Wolf,
} as const

/** The names of the totems' skins in the catalogue. Users see these names, too. */
export enum MobileSkins {
  Blessd = '2 Blessd',
  BoneIdle = 'Bone Idle',
  Bubbly = 'Bubbly',
  Deroda = 'Deroda',
  ImpulseDrinker = 'Impulse Drinker',
  Mirrorballed = 'Mirrorballed',
  Proud = 'Proud',
  RadioAttractive = 'Radio-attractive',
  RedZeppelin = 'Red zeppelin',
  Sleepyhead = 'Sleepyhead',
  Vampyrus = 'Vampyrus',
  Proudy = 'Proudy',
  Rainbowy = 'Rainbowy',
  RainbowGlance = 'Rainbow glance',
  PridefulTwinkles = 'Prideful Twinkles',
  RoboSequin = 'Robo Sequin',
  Solar = 'Solar',
  Curacao = 'Curaçao',
  Blackleg = 'Blackleg',
  Azureus = 'Azureus',
  Flames = 'Flames',
  SapphirePink = 'Sapphire Pink',
  VenomTeal = 'Venom Teal',
  SpaceBlack = 'Space Black',
  Technicolor = 'Technicolor',
  Amala = 'Amala',
  Mercury = 'Mercury',
  Lilac = 'Lilac',
  Pearl = 'Pearl',
}

/**
 * Maps the names of skins in the catalogue to the names in the 3D engine. Several skins can have the same name in the
 * 3D engine.
 */
export const MobileToUnitySkins = {
  [MobileSkins.Blessd]: UnitySkins.Meditation,
  [MobileSkins.BoneIdle]: UnitySkins.Default,
  [MobileSkins.Bubbly]: UnitySkins.Chrome,
  [MobileSkins.Deroda]: UnitySkins.Kisses,
  [MobileSkins.ImpulseDrinker]: UnitySkins.CoffeeCup,
  [MobileSkins.Mirrorballed]: UnitySkins.Disco,
  [MobileSkins.Proud]: UnitySkins.Gay,
  [MobileSkins.RadioAttractive]: UnitySkins.Toxic,
  [MobileSkins.RedZeppelin]: UnitySkins.Balloon,
  [MobileSkins.Sleepyhead]: UnitySkins.Sleep,
  [MobileSkins.Vampyrus]: UnitySkins.Vampire,
  [MobileSkins.Proudy]: UnitySkins.RainbowWings,
  [MobileSkins.Rainbowy]: UnitySkins.Gradient,
  [MobileSkins.RainbowGlance]: UnitySkins.Prideyes,
  [MobileSkins.PridefulTwinkles]: UnitySkins.DiscoPride,
  [MobileSkins.RoboSequin]: UnitySkins.Neon,
  [MobileSkins.Solar]: UnitySkins.Neon,
  [MobileSkins.Curacao]: UnitySkins.Neon,
  [MobileSkins.Blackleg]: UnitySkins.Neon,
  [MobileSkins.Azureus]: UnitySkins.Neon,
  [MobileSkins.Flames]: UnitySkins.Fire,
  [MobileSkins.SapphirePink]: UnitySkins.Neon,
  [MobileSkins.VenomTeal]: UnitySkins.Neon,
  [MobileSkins.SpaceBlack]: UnitySkins.Neon,
  [MobileSkins.Technicolor]: UnitySkins.Neon,
  [MobileSkins.Amala]: UnitySkins.Neon,
  [MobileSkins.Mercury]: UnitySkins.Neon,
  [MobileSkins.Lilac]: UnitySkins.Neon,
  [MobileSkins.Pearl]: UnitySkins.Chrome,
} as const

/**
 * Maps the ids of outfit items to their names in the 3D engine, for each category. The id "default" means that no item
 * is chosen.
 */
export const CustomizationIdToUnityId = {
  [TotemCustomizationCategory.SkinTones]: {
    default: UnityLeather.Default,
    'skinTones-default-skin': UnityLeather.Default,
    'skinTones-rainbowy': UnityLeather.Gradient,
    'skinTones-bubbly': UnityLeather.Chrome,
    'skinTones-cosmo': UnityLeather.OrangetoPink,
    'skinTones-deroda': UnityLeather.Kisses,
    'skinTones-radio': UnityLeather.Toxic,
    'skinTones-flames': UnityLeather.Fire,
    'skinTones-vampyrus': UnityLeather.Vampire,
    'skinTones-lagoon': UnityLeather.PurpletoGreen,
    'skinTones-daisy': UnityLeather.BlueChamomile,
    'skinTones-chamomile': UnityLeather.PinkChamomile,
    'skinTones-pinguinium': UnityLeather.Penguin,
    'skinTones-lateness': UnityLeather.Latex,
    'skinTones-tattoo': UnityLeather.Tattoos,
    'skinTones-louis': UnityLeather.GucciLouis,
    'skinTones-forest': UnityLeather.Green,
    'skinTones-pink': UnityLeather.Cherry,
  },
  [TotemCustomizationCategory.Eyes]: {
    default: UnityEyes.Default,
    'eyes-default': UnityEyes.Default,
    'eyes-blue': UnityEyes.Blue,
    'eyes-grey': UnityEyes.Gray,
    'eyes-smile-sad': UnityEyes.SmilesSad,
    'eyes-smile-nah': UnityEyes.SmilesNah,
    'eyes-smile-happy': UnityEyes.SmilesHappy,
    'eyes-black': UnityEyes.Black,
    'eyes-brown': UnityEyes.Brown,
    'eyes-evil': UnityEyes.Evil,
    'eyes-green': UnityEyes.Green,
    'eyes-crush': UnityEyes.Heart,
    'eyes-neon': UnityEyes.Neon,
    'eyes-purple': UnityEyes.Purple,
  },
  [TotemCustomizationCategory.Accessories]: {
    default: UnitySuit.Default,
    'accessories-default': UnitySuit.Default,
    'accessories-rainbow-glance': UnitySuit.Prideyes,
    'accessories-lgbt-cloak': UnitySuit.Gay,
    'accessories-cherry': UnitySuit.Cherry,
    'accessories-coffee': UnitySuit.CoffeeCup,
    'accessories-proudy': UnitySuit.RainbowWings,
    'accessories-heart-balloon': UnitySuit.Kisses,
    'accessories-leaves': UnitySuit.Green,
    'accessories-vampire-cloak': UnitySuit.Vampire,
    'accessories-fire': UnitySuit.Fire,
    'accessories-yellow-cloak': UnitySuit.Balloon,
    'accessories-disco-stuff': UnitySuit.Disco,
    'accessories-pride-stuff': UnitySuit.DiscoPride,
    'accessories-louis-stuff': UnitySuit.GucciLouis,
    'accessories-home-stuff': UnitySuit.Cozy,
  },
  [TotemCustomizationCategory.Rooms]: {
    default: Rooms.DefaultRoom,
    'rooms-sleep': Rooms.NightRoom,
    'rooms-work-out': Rooms.Gym,
    'rooms-green-grass': Rooms.FrassAndSky,
    'rooms-meditation': Rooms.Sunrise,
    'rooms-fantasy': Rooms.AlienRoom,
    'rooms-kitchen': Rooms.Kitchen,
  },
} as const

/**
 * Returns the 3D engine's name of an outfit item. Undefined if this version of the application doesn't know the item.
 */
export const getUnityItemName = (category: TotemCustomizationCategory, itemId: string) => {
  const names: Partial<Record<string, string>> = CustomizationIdToUnityId[category]
  return Object.hasOwn(names, itemId) ? names[itemId] : undefined
}

const unitySkins: Partial<Record<string, string>> = MobileToUnitySkins

/** Returns the 3D engine's name of a skin. `name` is the skin's name in the catalogue. Undefined for unknown skins. */
export const getUnitySkinName = (name = '') => (Object.hasOwn(unitySkins, name) ? unitySkins[name] : undefined)
