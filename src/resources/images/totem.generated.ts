// Written by "npm run artwork" from artwork/pictures.
import totemCustomizationTotemCustomizationVerticalTabsBlur from '../assets/totem-customization/totem-customization-vertical-tabs-blur.webp'
import totemCustomizationMoreItemsComing from '../assets/totem-customization/more-items-coming.webp'
import totemRoom from '../assets/totem-room.webp'
import plusIconSquare from '../assets/plus-icon-square.webp'
import burgerOutline from '../assets/burger-outline.webp'
import gamepadOutline from '../assets/gamepad-outline.webp'
import cloudOutline from '../assets/cloud-outline.webp'
import paw from '../assets/paw.webp'
import pawFilled from '../assets/paw-filled.webp'
import pawLarge from '../assets/paw-large.webp'
import lockRound from '../assets/lock-round.webp'
import blurBackground from '../assets/blur-background.webp'
import boostGiftIcon from '../assets/boost-gift-icon.webp'
import inviteGiftIcon from '../assets/invite-gift-icon.webp'
import superlikeGiftIcon from '../assets/superlike-gift-icon.webp'
import dialogIcon0 from '../assets/dialog-icon-0.webp'
import dialogIcon1 from '../assets/dialog-icon-1.webp'
import dialogIcon2 from '../assets/dialog-icon-2.webp'
import totemCustomizationAccessories from '../assets/totem-customization/accessories.webp'
import totemCustomizationAccessoriesActive from '../assets/totem-customization/accessories-active.webp'
import totemCustomizationEyes from '../assets/totem-customization/eyes.webp'
import totemCustomizationEyesActive from '../assets/totem-customization/eyes-active.webp'
import totemCustomizationLeather from '../assets/totem-customization/leather.webp'
import totemCustomizationLeatherActive from '../assets/totem-customization/leather-active.webp'
import totemCustomizationOutfits from '../assets/totem-customization/outfits.webp'
import totemCustomizationOutfitsActive from '../assets/totem-customization/outfits-active.webp'
import totemCustomizationRooms from '../assets/totem-customization/rooms.webp'
import totemCustomizationRoomsActive from '../assets/totem-customization/rooms-active.webp'
import friendshipBonusesBracelet from '../assets/friendship-bonuses/bracelet.webp'
import friendshipBonusesCustomizeThis from '../assets/friendship-bonuses/customize-this.webp'
import friendshipBonusesSuperpowers from '../assets/friendship-bonuses/superpowers.webp'
import friendshipBonusesFiveStars from '../assets/friendship-bonuses/five-stars.webp'
import friendshipBonusesIcebreaker from '../assets/friendship-bonuses/icebreaker.webp'
import friendshipBonusesInForAtreat from '../assets/friendship-bonuses/in-for-atreat.webp'
import friendshipBonusesMatchmaker from '../assets/friendship-bonuses/matchmaker.webp'
import friendshipBonusesMoodRing from '../assets/friendship-bonuses/mood-ring.webp'
import friendshipBonusesPimpMyApp from '../assets/friendship-bonuses/pimp-my-app.webp'
import friendshipBonusesSurprise from '../assets/friendship-bonuses/surprise.webp'
import { getImageForScreen } from './screen-density'

/**
 * Two entries bypass getImageForScreen and hold the imported reference itself:
 * totemCustomizationVerticalTabsBlur and blurBackground. The others are resolved once, when the
 * module is first evaluated. Icons in TotemCustomizationTabsIcon come in pairs, a plain name and
 * the same name with Active added, so the selected form of a tab can be found from its base key:
 * 'eyes' gives 'eyesActive'. A new tab needs both halves for that to hold. Keys can't be worked
 * out from file names in all cases: in-for-atreat.webp is stored as inForATreat. Wrapping or
 * unwrapping an entry belongs in the artwork script, since its next run replaces this text.
 */
export const totem = {
  totemCustomizationVerticalTabsBlur: totemCustomizationTotemCustomizationVerticalTabsBlur,
  moreItemsComing: getImageForScreen(totemCustomizationMoreItemsComing),
  totemRoom: getImageForScreen(totemRoom),
  plusIconSquare: getImageForScreen(plusIconSquare),
  burgerOutline: getImageForScreen(burgerOutline),
  gamepadOutline: getImageForScreen(gamepadOutline),
  cloudOutline: getImageForScreen(cloudOutline),
  paw: getImageForScreen(paw),
  pawFilled: getImageForScreen(pawFilled),
  pawLarge: getImageForScreen(pawLarge),
  lockRound: getImageForScreen(lockRound),
  blurBackground: blurBackground,
  boostGiftIcon: getImageForScreen(boostGiftIcon),
  inviteGiftIcon: getImageForScreen(inviteGiftIcon),
  superlikeGiftIcon: getImageForScreen(superlikeGiftIcon),
  dialogIcon0: getImageForScreen(dialogIcon0),
  dialogIcon1: getImageForScreen(dialogIcon1),
  dialogIcon2: getImageForScreen(dialogIcon2),
  TotemCustomizationTabsIcon: {
    accessories: getImageForScreen(totemCustomizationAccessories),
    accessoriesActive: getImageForScreen(totemCustomizationAccessoriesActive),
    eyes: getImageForScreen(totemCustomizationEyes),
    eyesActive: getImageForScreen(totemCustomizationEyesActive),
    leather: getImageForScreen(totemCustomizationLeather),
    leatherActive: getImageForScreen(totemCustomizationLeatherActive),
    outfits: getImageForScreen(totemCustomizationOutfits),
    outfitsActive: getImageForScreen(totemCustomizationOutfitsActive),
    rooms: getImageForScreen(totemCustomizationRooms),
    roomsActive: getImageForScreen(totemCustomizationRoomsActive),
  },
  FriendshipBonuses: {
    bracelet: getImageForScreen(friendshipBonusesBracelet),
    customizeThis: getImageForScreen(friendshipBonusesCustomizeThis),
    superpowers: getImageForScreen(friendshipBonusesSuperpowers),
    fiveStars: getImageForScreen(friendshipBonusesFiveStars),
    icebreaker: getImageForScreen(friendshipBonusesIcebreaker),
    inForATreat: getImageForScreen(friendshipBonusesInForAtreat),
    matchmaker: getImageForScreen(friendshipBonusesMatchmaker),
    moodRing: getImageForScreen(friendshipBonusesMoodRing),
    pimpMyApp: getImageForScreen(friendshipBonusesPimpMyApp),
    surprise: getImageForScreen(friendshipBonusesSurprise),
  },
}
