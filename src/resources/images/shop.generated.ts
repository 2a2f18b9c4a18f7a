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
import { atScreenDensity } from './screen-density'

export const shop = {
  coinIcon: atScreenDensity(coinIcon),
  leafIcon: atScreenDensity(leafIcon),
  coins: atScreenDensity(coins),
  leaves: atScreenDensity(leaves),
  leavesPackage100: atScreenDensity(leavesPackage100),
  leavesPackage500: atScreenDensity(leavesPackage500),
  leavesPackage800: atScreenDensity(leavesPackage800),
  leavesPackage2000: atScreenDensity(leavesPackage2000),
  leavesPackage3600: atScreenDensity(leavesPackage3600),
  boostsIconNew: atScreenDensity(boostsIconNew),
  superlikePower: atScreenDensity(superlikePower),
  anotherPowersIcon: atScreenDensity(anotherPowersIcon),
  sectionBackgroundItem: atScreenDensity(sectionBackgroundItem),
  sectionBackgroundItemOrange: atScreenDensity(sectionBackgroundItemOrange),
  customizationItemTrashCan: atScreenDensity(customizationItemTrashCan),
  customizationsCart: atScreenDensity(customizationsCart),
  bannerBackground: atScreenDensity(bannerBackground),
  blurGradientBackground: blurGradientBackground,
  tovraSuccessPurchase: atScreenDensity(tovraSuccessPurchase),
  donationCompanyLabel: atScreenDensity(charityDonationCompanyLabel),
  donationInfoStar: atScreenDensity(charityDonationInfoStar),
  donationInfoStarsGroup: atScreenDensity(charityDonationInfoStarsGroup),
  prideSupport: atScreenDensity(charityPrideSupport),
  prideThanks: atScreenDensity(charityPrideThanks),
  boostReward: atScreenDensity(valentinesDayBoostReward),
  inviteReward: atScreenDensity(valentinesDayInviteReward),
  superlikeReward: atScreenDensity(valentinesDaySuperlikeReward),
  valentinesCoinsGiftGradient: valentinesDayValentinesCoinsGiftGradient,
  newEyeReward: atScreenDensity(newEyeReward),
  newOutfitReward: atScreenDensity(newOutfitReward),
  newSkinReward: atScreenDensity(newSkinReward),
}
