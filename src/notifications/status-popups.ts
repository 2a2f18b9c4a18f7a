import {
  catchError,
  defer,
  delayWhen,
  EMPTY,
  endWith,
  filter,
  forkJoin,
  ignoreElements,
  map,
  switchMap,
  takeUntil,
  tap,
  timeout,
  timer,
} from 'rxjs'
import { getPhotoForUser, PhotoTransformation } from '@/api/media'
import { api } from '@/api/rest'
import type { UserEvent } from '@/api/rest/records'
import { launchContext } from '@/context/launch-context'
import { config } from '@/core/configuration'
import { VerificationTag } from '@/core/enums'
import { createProfileConverter, type UserDetails } from '@/models/people/user-details'
import { otherUserIdOf } from '@/models/people/user-event'
import { isMatchSeen } from '@/navigation/match-screens'
import type { PopupOpener } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes, SwipesRoutes } from '@/navigation/routes'
import { loadImages } from '@/platform/pictures/preload-images'
import { chatHeaderAvatarSize, fullScreenImageSize } from '@/resources/theme/photo-sizes'

const LONGEST_TURN = 60_000
/** In ms. After this time, the screen of the match opens even if its photos haven't loaded. */
const LONGEST_LOADING = 3000

interface Pair {
  currentUser: UserDetails
  matchedUser: UserDetails
}

const readPerson = (userId: string) =>
  api
    .user(userId)
    .get$()
    .pipe(map(createProfileConverter(userId)))

const photoOf = ({ id: userId, thumbnail, thumbnailType }: UserDetails, size: string) =>
  getPhotoForUser({
    userId,
    thumbnail,
    thumbnailType,
    size,
    transformation: PhotoTransformation.DetectFace,
    nullIfNoThumbnail: true,
  }) ?? []

const photosLoaded = ({ currentUser, matchedUser }: Pair) =>
  loadImages(
    [
      photoOf(currentUser, chatHeaderAvatarSize),
      photoOf(matchedUser, chatHeaderAvatarSize),
      photoOf(matchedUser, fullScreenImageSize),
    ].flat(),
  ).pipe(takeUntil(timer(LONGEST_LOADING)), ignoreElements(), endWith(true))

/** Shows the screen of a match. Calls `tellInBanner` if the screen can't open, at the latest after a minute. */
export const showMatchCongratulationsModal =
  (event: UserEvent, tellInBanner: () => void): PopupOpener =>
  () =>
    forkJoin({
      currentUser: defer(() => readPerson(api.userId)),
      matchedUser: defer(() => readPerson(otherUserIdOf(event, api.userId))),
    }).pipe(
      timeout(config.config.networkTimeout),
      delayWhen(photosLoaded),
      catchError(() => {
        tellInBanner()
        return EMPTY
      }),
      filter(({ matchedUser }) => !isMatchSeen(matchedUser.id)),
      switchMap((pair) =>
        event.payload?.meta?.super
          ? showScreenAsPopup(SwipesRoutes.SuperMatchCongratulationsModal, pair)
          : showScreenAsPopup(SwipesRoutes.MatchCongratulationsModal, pair),
      ),
      takeUntil(timer(LONGEST_TURN).pipe(tap(() => isMatchSeen(otherUserIdOf(event, api.userId)) || tellInBanner()))),
    )

/**
 * Asks the user for a selfie to verify their photo. If the selfie is no longer required, the next popup doesn't wait
 * for this one.
 */
export const showVerifyPhotoScreen: PopupOpener = () =>
  showScreenAsPopup(RootRoutes.VerifyPhoto, { preventNavigate: true }).pipe(
    takeUntil(
      launchContext.currentUser.selectors.verification$.pipe(filter((tag) => tag !== VerificationTag.Required)),
    ),
  )
