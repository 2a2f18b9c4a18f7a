import { TotemType } from '@/core/enums'
import { newSkins, outfitItems } from './outfits'
import { getTotemSkins, type SkinIdEnding } from './skins'
import { totemKinds } from './totem-kinds'

const traitPairs = [
  ['extravert', 'introvert'],
  ['intuitive', 'observant'],
  ['thinking', 'feeling'],
  ['judging', 'prospecting'],
  ['assertive', 'turbulent'],
] as const

const totemIds = Object.values(TotemType)

/** Returns the catalogue of totems and outfit items. `resourceHost` is a URL that ends with "/". */
export const createTotemsConfig = (resourceHost: string) => ({
  totems: totemIds.map((totemId) => totemConfig(totemId, resourceHost)),
  customization: {
    outfits: outfitItems.map(({ id, category, name, description, price }) => ({
      id,
      category,
      name,
      description,
      paid: price > 0,
      image: itemPicture(id, resourceHost),
    })),
    newSkins: newSkins.map((look) => ({
      ...look,
      paid: true,
      image: itemPicture(look.id, resourceHost),
      images: Object.fromEntries(totemIds.map((id) => [id, itemPicture(`${id}/${look.id}`, resourceHost)])),
    })),
  },
})

const totemConfig = (totemId: TotemType, resourceHost: string) => {
  const { name, preferredTotemId, basicLook, traits, paragraphs } = totemKinds[totemId]
  const picture = (ending = '') => `${resourceHost}new-totems/${totemId}/${totemId}${ending}.webp`
  return {
    id: totemId,
    name,
    image: picture(),
    avatar: picture('-avatar'),
    avatarHidden: picture('-avatar-hidden'),
    description: paragraphs.join('\n\n'),
    preferredTotemId,
    eyeId: null,
    accessoryId: null,
    skinToneId: null,
    roomId: null,
    defaultSkinName: basicLook.name,
    defaultSkinDescription: basicLook.description,
    availableSkins: getTotemSkins(totemId).map((skin) => ({
      id: skin.id,
      image: picture(`-skin-${pictureEnding(skin.ending)}`),
      paid: skin.paid,
      category: 'body',
      name: skin.name,
      description: skin.description,
    })),
    characteristics: traitPairs.flatMap(([first, second], position) => {
      const percents = traits[position] ?? 50
      return [
        { name: first, percents },
        { name: second, percents: 100 - percents },
      ]
    }),
  }
}

const pictureEnding = (ending: SkinIdEnding) => (ending === 'prideful-twinkles' ? `${ending}-1` : ending)

const itemPicture = (path: string, resourceHost: string) => `${resourceHost}customization/${path}.webp`
