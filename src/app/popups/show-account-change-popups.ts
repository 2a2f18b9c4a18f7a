import {
  badgeAchieved$,
  confirmationLinkChecked$,
  editRefused$,
  friendshipGrown$,
  levelAchieved$,
  totemGiftsReceived$,
} from '@/models/current-user/current-user-news'
import { openFromOutside } from '@/navigation/navigation-block'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { AccountRoutes, AppRoutes } from '@/navigation/routes'
import {
  showAchievedBadgeModal,
  showAchievedLeveltModal,
  showFriendsUpModal,
  showTotemGiftsModal,
} from './achievement-popups'
import { showGroupReshufflePopups } from './reshuffle-popup'
import { showRefusedEditAlert } from './show-refused-edit-alert'

const { showPopup } = PopupProvider

/** Shows the user what has changed in their account and groups, such as a new badge. Popups open one after another. */
export const showAccountChangePopups = () => {
  const following = showGroupReshufflePopups()
  following.add(badgeAchieved$.subscribe(({ badgeId }) => showPopup(showAchievedBadgeModal(badgeId))))
  following.add(levelAchieved$.subscribe(({ level }) => showPopup(showAchievedLeveltModal(level))))
  following.add(friendshipGrown$.subscribe(({ level }) => showPopup(showFriendsUpModal(level))))
  following.add(totemGiftsReceived$.subscribe(({ rewards }) => showPopup(showTotemGiftsModal(rewards))))
  following.add(
    confirmationLinkChecked$.subscribe(({ verified }) =>
      openFromOutside(verified ? AppRoutes.SwipesTab : AccountRoutes.VerifyEmail),
    ),
  )
  following.add(editRefused$.subscribe(showRefusedEditAlert))
  return following
}
