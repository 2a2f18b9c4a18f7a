import { combineLatest, defer, exhaustMap, filter, first, map, repeat, Subject } from 'rxjs'
import { context } from '@/context'
import { createService } from '@/core/create-service'
import { ActionScreen, UserTagType, VerificationTag } from '@/core/enums'
import { waitBeforeRetry } from '@/core/retries'
import { isBlockedByAge, markUserAsUnderAge, removeAgeBlock } from '@/models/current-user/age-block'
import type { CurrentUserRecord } from '@/models/current-user/current-user-state'
import { isUserRestricted } from '@/models/current-user/is-user-restricted'
import { REGISTRATION_COMPLETED } from '@/models/registration-step/create-registration-step-model'
import { isBlockingScreenOpen } from '@/navigation/navigation-block'
import { Navigator, navigator } from '@/navigation/navigator'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import type { Destination } from '@/navigation/route-params'
import { AccountRoutes, AppRoutes, RegistrationQuizRoutes, RootRoutes } from '@/navigation/routes'
import { getUnfinishedQuizStep } from '@/navigation/use-initial-route'
import { PushNotificationsPermissionsChecker } from '@/notifications/push-notifications-permissions-checker'
import { saveQuizResult } from '@/registration-quiz/flow/save-quiz-result'

type KnownUser = CurrentUserRecord & Required<Pick<CurrentUserRecord, 'tags' | 'totem' | 'verification'>>

const isKnown = (user: CurrentUserRecord): user is KnownUser =>
  user.tags !== undefined && user.totem !== undefined && user.verification !== undefined

/** Somebody who went on from there is still there: going back leads to it. But what the tabs lie on has been left for good. */
const isInQuiz = () => {
  const names = navigator.getRootState?.()?.routes.map(({ name }) => name) ?? []
  return names.lastIndexOf(RootRoutes.RegistationQuiz) > names.lastIndexOf(RootRoutes.App)
}

const holdBackAt = (...destination: Destination<'EighteenPlus' | 'VerifyPhoto'>) => {
  if (!isBlockingScreenOpen(destination[0])) Navigator.navigate(...destination)
}

const liftBlock = () => {
  removeAgeBlock()
  Navigator.navigate(AppRoutes.SwipesTab)
}

const leadToQuiz = () => {
  context.quiz.actions.fetchQuizQuestions()
  if (context.registrationStep.store.registrationStep === REGISTRATION_COMPLETED) return
  Navigator.navigate(getUnfinishedQuizStep() ?? RegistrationQuizRoutes.WelcomeApp)
}

/** Whether the account waits for the totem that was won on this phone, as when the network was gone at the sign-up. */
const isTotemOnItsWay = () =>
  context.currentUser.selectors.user.totem === null &&
  context.quiz.selectors.processedResult !== null &&
  context.registrationStep.store.registrationStep !== REGISTRATION_COMPLETED

const bringTotem = () =>
  defer(async () => !isTotemOnItsWay() || saveQuizResult(context.auth.selectors.userId)).pipe(
    repeat({ delay: waitBeforeRetry }),
    first(Boolean),
  )

/** The quiz was finished on another phone, and this one still stands in the middle of it. */
const leaveQuiz = () => {
  context.registrationStep.actions.setRegistrationStep(REGISTRATION_COMPLETED)
  navigator.reset?.({ routes: [{ name: RootRoutes.App }] })
  context.currentUser.actions.fetchUser() // the feed waits for the mental age
}

const showActivateAccount = () =>
  showScreenAsPopup(AccountRoutes.AccountActionDescription, { actionScreen: ActionScreen.ActivateAccount })

/** Leads the signed-in person to where the state of the account requires them to be. */
export const UserStatusMonitor = createService(() => {
  const { user$, tags$, user: restored } = context.currentUser.selectors
  /** The back end has had the mark since the block was set. Only then its absence means something. */
  let isBlockConfirmed = false
  let isActivateScreenAddedToPopup = false
  let isNotificationsScreenAddedToPopup = false
  const totemMissed$ = new Subject<void>()

  const followKnown = (user: KnownUser) => {
    if (user.totem && isInQuiz() && getUnfinishedQuizStep()) leaveQuiz()
    if (user.totem === null) {
      if (isInQuiz()) return
      if (isTotemOnItsWay()) totemMissed$.next()
      else leadToQuiz()
    } else if (user.verification === VerificationTag.Required) {
      holdBackAt(RootRoutes.VerifyPhoto, { preventNavigate: true })
    } else {
      if (user.tags.includes(UserTagType.Hidden) && !isActivateScreenAddedToPopup) {
        isActivateScreenAddedToPopup = true
        PopupProvider.showPopup(showActivateAccount)
      }
      if (!isNotificationsScreenAddedToPopup) {
        isNotificationsScreenAddedToPopup = true
        void PushNotificationsPermissionsChecker.checkAndRequestPermissions()
      }
    }
  }

  /** The phone itself remembers the block. All else waits for what the back end says. */
  const follow = (user: CurrentUserRecord) => {
    if (isBlockedByAge()) {
      if (isBlockConfirmed && user.tags && !user.tags.includes(UserTagType.Scam)) liftBlock()
      else holdBackAt(RootRoutes.EighteenPlus, { ageLessThanEighteen: true })
    } else if (isKnown(user)) {
      followKnown(user)
    }
  }

  // The mark may never have reached the back end.
  if (isBlockedByAge() && restored.tags && !restored.tags.includes(UserTagType.Scam)) {
    markUserAsUnderAge()
  }

  const running = tags$.subscribe((tags = []) => {
    if (isBlockedByAge() && tags.includes(UserTagType.Scam)) isBlockConfirmed = true
  })
  running.add(totemMissed$.pipe(exhaustMap(bringTotem)).subscribe())
  running.add(
    combineLatest([user$, Navigator.navigatorReady$])
      .pipe(
        filter(([, isReady]) => isReady),
        map(([user]) => user),
      )
      .subscribe(follow),
  )
  // Whatever leads past a screen that holds somebody back, they are brought back there.
  running.add(
    Navigator.screenChanged$
      .pipe(
        map(() => context.currentUser.selectors.user),
        filter((user) => user.totem === null || isUserRestricted(user)),
      )
      .subscribe(follow),
  )
  return running
})
