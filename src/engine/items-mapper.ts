import { ActiveConsumableId, TotemType } from '@/core/enums'
import { type RoomItem, RoomItems } from './room-items'

/** Maps treats (the totem's food and toys) to the items that appear in the totem's room. */
const itemsOfTreats = {
  [ActiveConsumableId['carrot-flavor-canned-food']]: RoomItems.BaseFeedCan,
  [ActiveConsumableId['spinach-flavor-canned-food']]: RoomItems.ShpinatFeedCan,
  [ActiveConsumableId['dry-kibble']]: RoomItems.BaseFeedBox,
  [ActiveConsumableId.noodles]: RoomItems.SushiBox,
  [ActiveConsumableId['avo-toast-and-egg']]: RoomItems.Avocado,
  [ActiveConsumableId.pancakes]: RoomItems.Pancake,
  [ActiveConsumableId['fruit-salad']]: RoomItems.FruitSalad,
  [ActiveConsumableId['shrimp-steamed-bao']]: RoomItems.Bao,
  [ActiveConsumableId['ice-cream']]: RoomItems.Popsikal,
  [ActiveConsumableId['bubble-tea']]: RoomItems.BubbleBee,
  [ActiveConsumableId['space-ramen']]: RoomItems.Ramen,
  [ActiveConsumableId['sushi-rolls']]: RoomItems.Sushi,
  [ActiveConsumableId['super-nekozushi']]: RoomItems.SushiCat,
  [ActiveConsumableId.crayons]: RoomItems.Pencils,
  [ActiveConsumableId['rubiks-cube']]: RoomItems.KubikRubik,
  [ActiveConsumableId['quantum-physics']]: RoomItems.Book,
  [ActiveConsumableId['game-console']]: RoomItems.Joystick,
  [ActiveConsumableId['over-ear-headphones']]: RoomItems.Headphones,
  [ActiveConsumableId.skateboard]: RoomItems.Skateboard,
  [ActiveConsumableId['ball-pit-with-toys']]: RoomItems.PoolBalls,
  [ActiveConsumableId['vr-glasses']]: RoomItems.VRGlasses,
  [ActiveConsumableId['red-telephone-box']]: RoomItems.Telephone,
  [ActiveConsumableId['facetime-frame']]: RoomItems.PhoneFrame,
  [ActiveConsumableId.smartphone]: RoomItems.PhoneMessages,
  [ActiveConsumableId.pridebow]: RoomItems.Rainbow,
  [ActiveConsumableId.xylophone]: RoomItems.Xylophone,
  [ActiveConsumableId['fluffy-sweets']]: RoomItems.Marshmellow,
  [ActiveConsumableId.meowburger]: RoomItems.CatBurger,
  [ActiveConsumableId['happy-unicorn']]: RoomItems.Unicorn,
  [ActiveConsumableId['little-twinkles']]: RoomItems.Stars,
}

const clones: Record<TotemType, RoomItem> = {
  [TotemType.Duchu]: RoomItems.TrexClone,
  [TotemType.Emion]: RoomItems.ZoulClone,
  [TotemType.EniA]: RoomItems.OctClone,
  [TotemType.ExEl]: RoomItems.SloneClone,
  [TotemType.Isum]: RoomItems.IcyClone,
  [TotemType.Joouz]: RoomItems.MonsteraClone,
  [TotemType.Kittysu]: RoomItems.KitiClone,
  [TotemType.Lachin]: RoomItems.EnotClone,
  [TotemType.Lally]: RoomItems.LottyClone,
  [TotemType.Lighy]: RoomItems.PingClone,
  [TotemType.Slolu]: RoomItems.DiziClone,
  [TotemType.Woffy]: RoomItems.WolfClone,
}

let currentTotem: TotemType | undefined

/**
 * Finds the item that appears in the totem's room for a treat. For the treat "your-clone", the item depends on the
 * current totem.
 */
export const UnityItemsMapper = {
  setCurrentTotem(totem: TotemType) {
    currentTotem = totem
  },
  resetCurrentTotem() {
    currentTotem = undefined
  },
  /**
   * Returns the 3D engine's name of the item for a treat. Undefined if there is no such item, or if the clone's totem
   * isn't known.
   */
  mapMobileItemToUnity(treatId: string): RoomItem | undefined {
    if (treatId === ActiveConsumableId['your-clone']) return currentTotem && clones[currentTotem]
    const items: Partial<Record<string, RoomItem>> = itemsOfTreats
    return Object.hasOwn(items, treatId) ? items[treatId] : undefined
  },
}
