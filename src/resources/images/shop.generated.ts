// Written by "npm run artwork" from artwork/pictures.
import coinIcon from '../assets/coin-icon.webp'
import leafIcon from '../assets/leaf-icon.webp'
import coins from '../assets/coins.webp'
import leaves from '../assets/leaves.webp'
import leavesPackage100 from '../assets/leaves-package-100.webp'
import leavesPackage500 from '../assets/leaves-package-500.webp'
import leavesPackage800 from '../assets/leaves-package-800.webp'
import leavesPackage2000 from '../assets/leaves-package-2000.webp'
import leavesPackage3600 from '../assets/leaves-package-3600.webp'
import boostsIconNew from '../assets/boosts-icon-new.webp'
import superlikePower from '../assets/superlike-power.webp'
import anotherPowersIcon from '../assets/another-powers-icon.webp'
import sectionBackgroundItem from '../assets/section-background-item.webp'
import sectionBackgroundItemOrange from '../assets/section-background-item-orange.webp'
import customizationItemTrashCan from '../assets/customization-item-trash-can.webp'
import customizationsCart from '../assets/customizations-cart.webp'
import bannerBackground from '../assets/banner-background.webp'
import blurGradientBackground from '../assets/blur-gradient-background.webp'
import tovraSuccessPurchase from '../assets/tovra-success-purchase.webp'
import charityDonationCompanyLabel from '../assets/charity/donation-company-label.webp'
import charityDonationInfoStar from '../assets/charity/donation-info-star.webp'
import charityDonationInfoStarsGroup from '../assets/charity/donation-info-stars-group.webp'
import charityPrideSupport from '../assets/charity/pride-support.webp'
import charityPrideThanks from '../assets/charity/pride-thanks.webp'
import valentinesDayBoostReward from '../assets/valentines-day/boost-reward.webp'
import valentinesDayInviteReward from '../assets/valentines-day/invite-reward.webp'
import valentinesDaySuperlikeReward from '../assets/valentines-day/superlike-reward.webp'
import valentinesDayValentinesCoinsGiftGradient from '../assets/valentines-day/valentines-coins-gift-gradient.webp'
import newEyeReward from '../assets/new-eye-reward.webp'
import newOutfitReward from '../assets/new-outfit-reward.webp'
import newSkinReward from '../assets/new-skin-reward.webp'
import { getImageForScreen } from './screen-density'

export const shop = {
  coinIcon: getImageForScreen(coinIcon),
  leafIcon: getImageForScreen(leafIcon),
  coins: getImageForScreen(coins),
  leaves: getImageForScreen(leaves),
  leavesPackage100: getImageForScreen(leavesPackage100),
  leavesPackage500: getImageForScreen(leavesPackage500),
  leavesPackage800: getImageForScreen(leavesPackage800),
  leavesPackage2000: getImageForScreen(leavesPackage2000),
  leavesPackage3600: getImageForScreen(leavesPackage3600),
  boostsIconNew: getImageForScreen(boostsIconNew),
  superlikePower: getImageForScreen(superlikePower),
  anotherPowersIcon: getImageForScreen(anotherPowersIcon),
  sectionBackgroundItem: getImageForScreen(sectionBackgroundItem),
  sectionBackgroundItemOrange: getImageForScreen(sectionBackgroundItemOrange),
  customizationItemTrashCan: getImageForScreen(customizationItemTrashCan),
  customizationsCart: getImageForScreen(customizationsCart),
  bannerBackground: getImageForScreen(bannerBackground),
  blurGradientBackground: blurGradientBackground,
  tovraSuccessPurchase: getImageForScreen(tovraSuccessPurchase),
  donationCompanyLabel: getImageForScreen(charityDonationCompanyLabel),
  donationInfoStar: getImageForScreen(charityDonationInfoStar),
  donationInfoStarsGroup: getImageForScreen(charityDonationInfoStarsGroup),
  prideSupport: getImageForScreen(charityPrideSupport),
  prideThanks: getImageForScreen(charityPrideThanks),
  boostReward: getImageForScreen(valentinesDayBoostReward),
  inviteReward: getImageForScreen(valentinesDayInviteReward),
  superlikeReward: getImageForScreen(valentinesDaySuperlikeReward),
  valentinesCoinsGiftGradient: valentinesDayValentinesCoinsGiftGradient,
  newEyeReward: getImageForScreen(newEyeReward),
  newOutfitReward: getImageForScreen(newOutfitReward),
  newSkinReward: getImageForScreen(newSkinReward),
}
