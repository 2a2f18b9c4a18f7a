import { combineLatest, debounceTime, EMPTY, map, Observable, switchMap, take } from 'rxjs'
import { filesOnTheirWay$ } from '@/api/rest/send-file'
import { restartFor, widthOfRestart } from '@/core/own-restart'
import { Session } from '@/core/session'
import { SECOND } from '@/core/utilities/duration'
import { Navigator } from '@/navigation/navigator'
import { handsFree$ } from '@/navigation/popups/hands-free'
import { AccountRoutes, AuthRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'
import { onFrameWidth } from '@/platform/screen/phone-frame'
import { deviceWidth } from '@/resources/theme'

const width$ = new Observable<number>((subscriber) => onFrameWidth((width) => subscriber.next(width)))

/** What has been entered or found out there is kept nowhere else yet. */
const formRoutes: ReadonlySet<string> = new Set([
  AuthRoutes.EmailSignIn,
  AuthRoutes.EmailSignUp,
  AuthRoutes.PasswordRecovery,
  AuthRoutes.PasswordReset,
  RegistrationQuizRoutes.NameQuestion,
  RegistrationQuizRoutes.QuizResults,
  RegistrationQuizRoutes.ShareResults,
  RegistrationQuizRoutes.SignUpAndSave,
  AccountRoutes.ChangeEmail,
  AccountRoutes.ChangePassword,
  AccountRoutes.DeleteAccountReasonDescription,
  AccountRoutes.EditAbout,
  AccountRoutes.EditName,
  AccountRoutes.EditPronouns,
  AccountRoutes.VerifyAge,
  AccountRoutes.VerifyEmail,
  RootRoutes.Report,
])

/** Nobody is in the middle of something, and no photo is on its way. */
const nothingToLose$ = combineLatest([filesOnTheirWay$, Navigator.currentRoute$]).pipe(
  switchMap(([files, route]) => (files === 0 && !formRoutes.has(route) ? handsFree$ : EMPTY)),
  take(1),
)

/**
 * All sizes are worked out once, so whoever folds or unfolds a phone needs them anew. Where a start for that very width
 * has come out otherwise, another one wouldn't help.
 */
export const followWindowWidth = () =>
  combineLatest([width$, Session.active$])
    .pipe(
      debounceTime(SECOND), // whoever drags a window wider hasn't finished yet
      switchMap(([width, isActive]) =>
        isActive && width !== deviceWidth && width !== widthOfRestart() ? nothingToLose$.pipe(map(() => width)) : EMPTY,
      ),
    )
    .subscribe(restartFor)
