import { CategoryToType, TreatCategory } from '@/core/enums'

export interface Treat {
  id: string
  name: string
  category: TreatCategory
  description: string
  /** How much the treat adds to the totem's bar for food, fun or conversation. */
  points: number
  /** The price in leaves, a currency. The shop doesn't sell treats without a price. */
  price?: number
}

export interface TreatConfig {
  id: string
  /** The path of the picture on the API host. */
  image: string
  category: TreatCategory
  name: string
  description: string
  activity: string
  benefits: Record<string, number>
}

const treat = (category: TreatCategory, table: Record<string, [string, number, number | undefined, string]>) =>
  Object.entries(table).map(([id, [name, points, price, description]]): Treat => {
    return { id, name, category, description, points, price }
  })

export const treats: readonly Treat[] = [
  ...treat(TreatCategory.Food, {
    'carrot-flavor-canned-food': ['Carrot Flavor Canned Food', 10, 10, 'Tastes orange'],
    'spinach-flavor-canned-food': ['Spinach Flavor Canned Food', 10, 10, 'Good for the arms, however many'],
    'dry-kibble': ['Dry Kibble', 10, 10, 'Crunchy. That is all we can promise'],
    noodles: ['Noodles', 20, 20, 'Best slurped out loud'],
    'avo-toast-and-egg': ['Avo Toast & Egg', 30, 20, 'There goes the house deposit'],
    pancakes: ['Pancakes', 30, 30, 'The first one is always for the cook'],
    'fruit-salad': ['Fruit Salad', 40, 50, 'A whole orchard, no climbing'],
    'shrimp-steamed-bao': ['Shrimp Steamed Bao', 40, 50, 'A pillow with a surprise'],
    'ice-cream': ['Ice Cream', 20, 30, 'Hurry, it is looking at the sun'],
    'bubble-tea': ['Bubble Tea', 20, 30, 'A drink that you can chew'],
    'space-ramen': ['Space Ramen', 70, 80, 'The noodles float, the egg orbits'],
    'sushi-rolls': ['Sushi Rolls', 70, 90, 'Small, neat and gone in a minute'],
    'super-nekozushi': ['Super Nekozushi', 90, 120, 'Sushi with a cat on top. The cat is fine'],
  }),
  ...treat(TreatCategory.Fun, {
    crayons: ['Crayons', 20, 20, 'For drawing. Not for lunch'],
    'rubiks-cube': ["Rubik's Cube", 40, 40, 'One side done is still a win'],
    'quantum-physics': ['Quantum Physics', 50, 40, 'Understood and not understood at once'],
    'game-console': ['Game Console', 40, 50, 'Just one more level'],
    'over-ear-headphones': ['Over-Ear Headphones', 70, 80, 'The world, but with a better soundtrack'],
    skateboard: ['Skateboard', 80, 100, 'Knee pads are also cool'],
    'ball-pit-with-toys': ['Ball Pit with Toys', 130, 140, 'Nobody has ever been too old for this'],
    'vr-glasses': ['VR Glasses', 150, 140, 'Mind the lamp'],
  }),
  ...treat(TreatCategory.Convo, {
    'red-telephone-box': ['Red Telephone Box', 20, 10, 'For long talks in the rain'],
    'facetime-frame': ['FaceTime Frame', 40, 10, 'Your best side is all of them'],
    smartphone: ['Smartphone', 50, 40, 'Finally, somebody to text back'],
    'your-clone': ['Your Clone', 90, 150, 'Laughs at all the same jokes'],
    'your-super-clone': ['Your Super Clone', 140, undefined, 'Like you, but it slept eight hours'],
  }),
]

const minutesPerPoint = { [TreatCategory.Food]: 24, [TreatCategory.Fun]: 14.4, [TreatCategory.Convo]: 24 }

/** Formats a duration as "hh:mm:ss". From one day on, the days come first: "1.04:00:00". */
const timeSpan = (minutes: number) => {
  const days = Math.floor(minutes / 1440)
  const time = [Math.floor(minutes / 60) % 24, minutes % 60, 0].map((part) => String(part).padStart(2, '0')).join(':')
  return days > 0 ? `${days}.${time}` : time
}

export const treatsConfig: readonly TreatConfig[] = treats.map(({ id, name, category, description, points }) => ({
  id,
  image: `/images/consumables/tovra/${id}.png`,
  category,
  name,
  description,
  activity: timeSpan(Math.round(points * minutesPerPoint[category])),
  benefits: { [CategoryToType[category]]: points },
}))
