export enum TreatCategory {
  Food = 'food',
  Fun = 'fun',
  Convo = 'convo',
}

/** The bars for the totem's needs, such as hunger. */
export enum TotemProgressType {
  Appetite = 'appetite',
  Communication = 'communication',
  Leisure = 'leisure',
}

/** Maps each category of treats (the totem's food and toys) to the bar that the treats fill. */
export const CategoryToType = {
  [TreatCategory.Fun]: TotemProgressType.Leisure,
  [TreatCategory.Food]: TotemProgressType.Appetite,
  [TreatCategory.Convo]: TotemProgressType.Communication,
} as const

export const TypeToCategory = {
  [TotemProgressType.Leisure]: TreatCategory.Fun,
  [TotemProgressType.Appetite]: TreatCategory.Food,
  [TotemProgressType.Communication]: TreatCategory.Convo,
} as const

/** How well one of the totem's needs is met, from badly to well. The totem's mood depends on this. */
export enum TotemTemperature {
  Red = 'red',
  Yellow = 'yellow',
  Green = 'green',
}

/** The treats that appear as a 3D object in the totem's room. */
export enum ActiveConsumableId {
  'carrot-flavor-canned-food' = 'carrot-flavor-canned-food',
  'spinach-flavor-canned-food' = 'spinach-flavor-canned-food',
  'dry-kibble' = 'dry-kibble',
  noodles = 'noodles',
  'avo-toast-and-egg' = 'avo-toast-and-egg',
  pancakes = 'pancakes',
  'fruit-salad' = 'fruit-salad',
  'shrimp-steamed-bao' = 'shrimp-steamed-bao',
  'ice-cream' = 'ice-cream',
  'bubble-tea' = 'bubble-tea',
  'space-ramen' = 'space-ramen',
  'sushi-rolls' = 'sushi-rolls',
  'super-nekozushi' = 'super-nekozushi',
  crayons = 'crayons',
  'rubiks-cube' = 'rubiks-cube',
  'quantum-physics' = 'quantum-physics',
  'game-console' = 'game-console',
  'over-ear-headphones' = 'over-ear-headphones',
  skateboard = 'skateboard',
  'ball-pit-with-toys' = 'ball-pit-with-toys',
  'vr-glasses' = 'vr-glasses',
  'red-telephone-box' = 'red-telephone-box',
  'facetime-frame' = 'facetime-frame',
  smartphone = 'smartphone',
  'your-clone' = 'your-clone',
  pridebow = 'pridebow',
  xylophone = 'xylophone',
  'fluffy-sweets' = 'fluffy-sweets',
  meowburger = 'meowburger',
  'happy-unicorn' = 'happy-unicorn',
  'little-twinkles' = 'little-twinkles',
}
