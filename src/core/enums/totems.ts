export enum TotemType {
  Lally = 'lally',
  Kittysu = 'kittysu',
  EniA = 'eni-a',
  Slolu = 'slolu',
  Duchu = 'duchu',
  Emion = 'emion',
  Lachin = 'lachin',
  ExEl = 'ex-el',
  Woffy = 'woffy',
  Lighy = 'lighy',
  Isum = 'isum',
  Joouz = 'joouz',
}

export enum TotemCustomizationCategory {
  Eyes = 'eyes',
  SkinTones = 'skinTones',
  Accessories = 'accessories',
  Rooms = 'rooms',
}

export const TotemCustomizationNewSkinsCategory = 'newSkins'

export enum TotemCustomizationCategorySingular {
  Eye = 'eye',
  SkinTone = 'skinTone',
  Accessory = 'accessory',
  Room = 'room',
}

export enum TotemOutfitType {
  Skin = 'skin',
}

export const TotemCustomizationCategoryFromSingularMapper = {
  [TotemCustomizationCategorySingular.Eye]: TotemCustomizationCategory.Eyes,
  [TotemCustomizationCategorySingular.SkinTone]: TotemCustomizationCategory.SkinTones,
  [TotemCustomizationCategorySingular.Accessory]: TotemCustomizationCategory.Accessories,
  [TotemCustomizationCategorySingular.Room]: TotemCustomizationCategory.Rooms,
} as const

export const TotemCustomizationCategoryToSingularMapper = {
  [TotemCustomizationCategory.Eyes]: TotemCustomizationCategorySingular.Eye,
  [TotemCustomizationCategory.SkinTones]: TotemCustomizationCategorySingular.SkinTone,
  [TotemCustomizationCategory.Accessories]: TotemCustomizationCategorySingular.Accessory,
  [TotemCustomizationCategory.Rooms]: TotemCustomizationCategorySingular.Room,
} as const

export enum TotemCustomizationTabs {
  Skins = 'skins',
  Eyes = 'eyes',
  SkinTones = 'skinTones',
  Accessories = 'accessories',
  Rooms = 'rooms',
}

export const TotemCustomizationCategoryToCustomizationTab = {
  [TotemCustomizationCategory.Eyes]: TotemCustomizationTabs.Eyes,
  [TotemCustomizationCategory.SkinTones]: TotemCustomizationTabs.SkinTones,
  [TotemCustomizationCategory.Accessories]: TotemCustomizationTabs.Accessories,
  [TotemCustomizationCategory.Rooms]: TotemCustomizationTabs.Rooms,
} as const

/**
 * Maps each category of outfit items to a field of the totem. This field contains the id of the item that the totem
 * wears.
 */
export const TotemCustomizationCategoryToId = {
  [TotemCustomizationCategory.Eyes]: 'eyeId',
  [TotemCustomizationCategory.SkinTones]: 'skinToneId',
  [TotemCustomizationCategory.Accessories]: 'accessoryId',
  [TotemCustomizationCategory.Rooms]: 'roomId',
} as const

/** Some endings of skin ids, such as "bubbly" in "skin-body-lally-bubbly". */
export enum SkinPostfixName {
  Blessd = '2-blessd',
  BoneIdle = 'bone-idle',
  Bubbly = 'bubbly',
  Deroda = 'deroda',
  Flames = 'flames',
  ImpulseDrinker = 'impulse-drinker',
  Mirrorballed = 'mirrorballed',
  PridefulTwinkles = 'prideful-twinkles',
  Proud = 'proud',
  Proudy = 'proudy',
  RadioAttractive = 'radio-attractive',
  RainbowGlance = 'rainbow-glance',
  Rainbowy = 'rainbowy',
  RedZeppelin = 'red-zeppelin',
  Sleepyhead = 'sleepyhead',
  Solar = 'solar',
  Vampyrus = 'vampyrus',
}

export enum TotemCustomizationsRoom {
  RoomsSleep = 'rooms-sleep',
  RoomsWorkOut = 'rooms-work-out',
  RoomsKitchen = 'rooms-kitchen',
  RoomsGreenGrass = 'rooms-green-grass',
  RoomsMeditation = 'rooms-meditation',
  RoomsFantasy = 'rooms-fantasy',
}

export enum CustomizationSkinTone {
  Default = 'skinTones-default-skin',
  Rainbowy = 'skinTones-rainbowy',
  Bubbly = 'skinTones-bubbly',
  Cosmo = 'skinTones-cosmo',
  Deroda = 'skinTones-deroda',
  Radio = 'skinTones-radio',
  Flames = 'skinTones-flames',
  Vampyrus = 'skinTones-vampyrus',
  Lagoon = 'skinTones-lagoon',
  Daisy = 'skinTones-daisy',
  Chamomile = 'skinTones-chamomile',
  Pinguinium = 'skinTones-pinguinium',
  Lateness = 'skinTones-lateness',
  Tattoo = 'skinTones-tattoo',
  Louis = 'skinTones-louis',
  Forest = 'skinTones-forest',
  Pink = 'skinTones-pink',
}

export enum CustomizationEye {
  Default = 'eyes-default',
  Blue = 'eyes-blue',
  Grey = 'eyes-grey',
  SmileSad = 'eyes-smile-sad',
  SmileNah = 'eyes-smile-nah',
  SmileHappy = 'eyes-smile-happy',
  Black = 'eyes-black',
  Brown = 'eyes-brown',
  Evil = 'eyes-evil',
  Green = 'eyes-green',
  Crush = 'eyes-crush',
  Neon = 'eyes-neon',
  Purple = 'eyes-purple',
}

export enum CustomizationAccessory {
  Default = 'accessories-default',
  RainbowGlance = 'accessories-rainbow-glance',
  LgbtCloak = 'accessories-lgbt-cloak',
  Cherry = 'accessories-cherry',
  Coffee = 'accessories-coffee',
  Proudy = 'accessories-proudy',
  HeartBalloon = 'accessories-heart-balloon',
  Leaves = 'accessories-leaves',
  VampireCloak = 'accessories-vampire-cloak',
  Fire = 'accessories-fire',
  YellowCloak = 'accessories-yellow-cloak',
  DiscoStuff = 'accessories-disco-stuff',
  PrideStuff = 'accessories-pride-stuff',
  LouisStuff = 'accessories-louis-stuff',
  HomeStuff = 'accessories-home-stuff',
}
