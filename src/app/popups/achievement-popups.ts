import { api } from '@/api/rest'
import type { RewardHistory } from '@/api/rest/records'
import { AchievementType } from '@/core/enums'
import type { PopupRecipe } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

export const showAchievedBadgeModal =
  (badgeId: string): PopupRecipe =>
  () =>
    showScreenAsPopup(RootRoutes.AchievementModal, { achievementType: AchievementType.Badge, badgeId })

export const showAchievedLeveltModal =
  (level: number): PopupRecipe =>
  () =>
    showScreenAsPopup(RootRoutes.AchievementModal, {
      achievementTitle: strings['your-level-up'],
      achievementType: AchievementType.Level,
      level,
    })

export const showFriendsUpModal =
  (level: number): PopupRecipe =>
  () =>
    showScreenAsPopup(RootRoutes.FriendsUp, { level })

export const showTotemGiftsModal =
  (rewards: RewardHistory): PopupRecipe =>
  () => {
    api.benefits
      .rewards(api.userId)
      .history.put()
      .catch(() => {}) // then the gifts are shown once more at the next start
    return showScreenAsPopup(RootRoutes.TotemGifts, { rewards })
  }
