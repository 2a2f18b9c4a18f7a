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
import { atScreenDensity } from './screen-density'

export const totem = {
  totemCustomizationVerticalTabsBlur: totemCustomizationTotemCustomizationVerticalTabsBlur,
  moreItemsComing: atScreenDensity(totemCustomizationMoreItemsComing),
  totemRoom: atScreenDensity(totemRoom),
  plusIconSquare: atScreenDensity(plusIconSquare),
  burgerOutline: atScreenDensity(burgerOutline),
  gamepadOutline: atScreenDensity(gamepadOutline),
  cloudOutline: atScreenDensity(cloudOutline),
  paw: atScreenDensity(paw),
  pawFilled: atScreenDensity(pawFilled),
  pawLarge: atScreenDensity(pawLarge),
  lockRound: atScreenDensity(lockRound),
  blurBackground: blurBackground,
  boostGiftIcon: atScreenDensity(boostGiftIcon),
  inviteGiftIcon: atScreenDensity(inviteGiftIcon),
  superlikeGiftIcon: atScreenDensity(superlikeGiftIcon),
  dialogIcon0: atScreenDensity(dialogIcon0),
  dialogIcon1: atScreenDensity(dialogIcon1),
  dialogIcon2: atScreenDensity(dialogIcon2),
  TotemCustomizationTabsIcon: {
    accessories: atScreenDensity(totemCustomizationAccessories),
    accessoriesActive: atScreenDensity(totemCustomizationAccessoriesActive),
    eyes: atScreenDensity(totemCustomizationEyes),
    eyesActive: atScreenDensity(totemCustomizationEyesActive),
    leather: atScreenDensity(totemCustomizationLeather),
    leatherActive: atScreenDensity(totemCustomizationLeatherActive),
    outfits: atScreenDensity(totemCustomizationOutfits),
    outfitsActive: atScreenDensity(totemCustomizationOutfitsActive),
    rooms: atScreenDensity(totemCustomizationRooms),
    roomsActive: atScreenDensity(totemCustomizationRoomsActive),
  },
  FriendshipBonuses: {
    bracelet: atScreenDensity(friendshipBonusesBracelet),
    customizeThis: atScreenDensity(friendshipBonusesCustomizeThis),
    superpowers: atScreenDensity(friendshipBonusesSuperpowers),
    fiveStars: atScreenDensity(friendshipBonusesFiveStars),
    icebreaker: atScreenDensity(friendshipBonusesIcebreaker),
    inForATreat: atScreenDensity(friendshipBonusesInForAtreat),
    matchmaker: atScreenDensity(friendshipBonusesMatchmaker),
    moodRing: atScreenDensity(friendshipBonusesMoodRing),
    pimpMyApp: atScreenDensity(friendshipBonusesPimpMyApp),
    surprise: atScreenDensity(friendshipBonusesSurprise),
  },
}
