import { StackActions, useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { context } from '@/context'
import { navigator } from '@/navigation/navigator'
import { AuthRoutes, RegistrationQuizRoutes } from '@/navigation/routes'
import { platformName } from '@/platform/device/platform-name'
import { onBackKey } from '@/platform/touch/back-key'
import { onGoBackHandler } from '../flow/on-complete'

/** The arrow belongs to no screen, so its steps go through the navigator in front. */
const inFront = {
  replace: (route: string, params?: object) =>
    // The first screen is usually still there, beneath the quiz.
    navigator.dispatch?.(
      route === AuthRoutes.Initial ? StackActions.popTo(route) : StackActions.replace(route, params),
    ),
}

/** Somebody signed in has nowhere to go from the first question. */
export const canGoBack = (route: string, userId: string) =>
  userId === '' || route !== RegistrationQuizRoutes.NameQuestion

export const goBackFrom = (route: string) => {
  if (canGoBack(route, context.auth.selectors.userId)) onGoBackHandler(inFront, route)
}

/** The back key leaves the quiz from its first question. From the others it goes back in browsers, and not on Android. */
export const useQuestionBackKey = (route: string) => {
  const listen = useCallback(
    () =>
      onBackKey(() => {
        if (platformName() !== 'android' || route === RegistrationQuizRoutes.NameQuestion) goBackFrom(route)
        return true
      }),
    [route],
  )
  useFocusEffect(listen) // a link may have opened another screen above the quiz
}
