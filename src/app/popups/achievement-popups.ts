import { delay, filter, map, switchMap } from 'rxjs'
import { api } from '@/api/rest'
import type { GrantedRewards } from '@/api/rest/records'
import { AchievementType } from '@/core/enums'
import { orBuiltIn } from '@/models/catalogue/or-built-in'
import { hasGifts } from '@/models/current-user/announcements'
import type { PopupOpener } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

/** In ms. The pause after a popup about the totem, while it slides out. Only then may the next popup open. */
const PAUSE = 500

export const showAchievedBadgeModal =
  (badgeId: string): PopupOpener =>
  () =>
    showScreenAsPopup(RootRoutes.AchievementModal, { achievementType: AchievementType.Badge, badgeId })

export const showAchievedLeveltModal =
  (level: number): PopupOpener =>
  () =>
    showScreenAsPopup(RootRoutes.AchievementModal, {
      achievementTitle: strings['your-level-up'],
      achievementType: AchievementType.Level,
      level,
    })

export const showFriendsUpModal =
  (level: number): PopupOpener =>
  () =>
    showScreenAsPopup(RootRoutes.FriendsUp, { level }).pipe(delay(PAUSE))

/**
 * Shows the gifts that the user hasn't seen yet. Fetches them again first, because another popup may have shown them.
 */
export const showTotemGiftsModal =
  (received: GrantedRewards): PopupOpener =>
  () =>
    api.benefits
      .rewards(api.userId)
      .history.get$()
      .pipe(
        map(({ rewards }) => rewards),
        orBuiltIn(() => received, Boolean),
        filter(hasGifts),
        switchMap((rewards) => showScreenAsPopup(RootRoutes.TotemGifts, { rewards }).pipe(delay(PAUSE))),
      )
