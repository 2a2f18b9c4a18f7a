import { defer, EMPTY, lastValueFrom, race, switchMap, timer } from 'rxjs'
import { getPhotoForUser, PhotoTransformation } from '@/api/media'
import { context } from '@/context'
import { getTimeLeft } from '@/core/countdown'
import { outcomeOf } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { PERFECT_MATCH_EXPIRATION_TIME } from '@/models/matches/perfect-match'
import { isMatchSeen } from '@/navigation/match-screens'
import type { PopupOpener } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes } from '@/navigation/routes'
import { loadImages } from '@/platform/pictures/preload-images'
import { PERFECT_MATCH_USER_IMAGE_SIZE } from '@/resources/theme/photo-sizes'

const LONGEST_PREPARATION = 3000

/** Loads the person's record and profile picture, so that the popup is complete when it opens. */
const prepare = async (userId: string) => {
  const { thumbnail, thumbnailType } = context.matches.selectors.matchById(userId)?.['user-details'] ?? {}
  const photo = getPhotoForUser({
    userId,
    thumbnail,
    thumbnailType,
    transformation: PhotoTransformation.DetectFace,
    size: PERFECT_MATCH_USER_IMAGE_SIZE,
    nullIfNoThumbnail: true,
  })
  const loading = photo && lastValueFrom(loadImages([photo]), { defaultValue: undefined })
  const outcome = await outcomeOf(context.users.actions.fetchUser, { userId })
  await loading
  if (outcome !== 'failed') return
  Logger.log({
    service: LoggerServices.PerfectMatch,
    message: LoggerMessages.PerfectMatchShowModalFetchUserDataFailure,
    payload: { perfectMatchTrackerMatchId: userId },
  })
}

/**
 * Announces a perfect match, a match with a time limit. Opens no popup if the match has expired, has messages or was
 * already seen.
 */
export const showPerfectMatchModal =
  (attendeeId: string): PopupOpener =>
  () =>
    race(
      defer(() => prepare(attendeeId)),
      timer(LONGEST_PREPARATION),
    ).pipe(
      switchMap(() => {
        const { matchById, perfectMatchesIds } = context.matches.selectors
        const end = (matchById(attendeeId)?.timestamp ?? 0) + PERFECT_MATCH_EXPIRATION_TIME
        const isWaiting = perfectMatchesIds.includes(attendeeId) && getTimeLeft(end) > 0
        return isWaiting && !isMatchSeen(attendeeId)
          ? showScreenAsPopup(RootRoutes.PerfectMatchModal, { attendeeId })
          : EMPTY
      }),
    )

export const showPerfectMatchSwipesModal =
  (daysLeft: string): PopupOpener =>
  () =>
    showScreenAsPopup(RootRoutes.PerfectMatchBannerModal, { daysLeft })
