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

/**
 * Whether the quiz is open, even if other screens cover it. A quiz below the tabs doesn't count, because the user has
 * left it.
 */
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

/**
 * Whether the user has a totem from the quiz that isn't saved to the account yet, for instance after a lost connection.
 */
const isTotemOnItsWay = () =>
  context.currentUser.selectors.user.totem === null &&
  context.quiz.selectors.processedResult !== null &&
  context.registrationStep.store.registrationStep !== REGISTRATION_COMPLETED

const bringTotem = () =>
  defer(async () => !isTotemOnItsWay() || saveQuizResult(context.auth.selectors.userId)).pipe(
    repeat({ delay: waitBeforeRetry }),
    first(Boolean),
  )

/** Closes the quiz on this phone, because the user has finished it on another one. */
const leaveQuiz = () => {
  context.registrationStep.actions.setRegistrationStep(REGISTRATION_COMPLETED)
  navigator.reset?.({ routes: [{ name: RootRoutes.App }] })
  context.currentUser.actions.fetchUser() // fetches the mental age, because the feed needs it
}

const showActivateAccount = () =>
  showScreenAsPopup(AccountRoutes.AccountActionDescription, { actionScreen: ActionScreen.ActivateAccount })

/** Opens the screen that the state of the user's account requires, such as the quiz, the selfie or the age block. */
export const UserStatusMonitor = createService(() => {
  const { user$, tags$, user: restored } = context.currentUser.selectors
  /**
   * Whether the server has stored the Scam tag, which marks users under 18. If the server removes this tag later, the
   * age block ends.
   */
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

  /** Opens the screen that the user has to see. The age block is stored on the phone, so it applies at once. */
  const follow = (user: CurrentUserRecord) => {
    if (isBlockedByAge()) {
      if (isBlockConfirmed && user.tags && !user.tags.includes(UserTagType.Scam)) liftBlock()
      else holdBackAt(RootRoutes.EighteenPlus, { ageLessThanEighteen: true })
    } else if (isKnown(user)) {
      followKnown(user)
    }
  }

  // The Scam tag marks users under 18. Sends the tag again if the server hasn't stored it.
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
  // If the user leaves a required screen, this opens it again.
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
