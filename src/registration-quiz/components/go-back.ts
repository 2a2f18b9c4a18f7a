import { StackActions, useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { context } from '@/context'
import { navigator } from '@/navigation/navigator'
import { AuthRoutes, RegistrationQuizRoutes } from '@/navigation/routes'
import { platformName } from '@/platform/device/platform-name'
import { onBackKey } from '@/platform/touch/back-key'
import { onGoBackHandler } from '../flow/on-complete'

/** Replaces the current quiz screen. Uses the global navigator, because the back arrow isn't part of a screen. */
const inFront = {
  replace: (route: string, params?: object) =>
    // The initial screen is usually open below the quiz. Going back to it is better than opening it a second time.
    navigator.dispatch?.(
      route === AuthRoutes.Initial ? StackActions.popTo(route) : StackActions.replace(route, params),
    ),
}

/** Whether the user can go back from a question. A signed-in user can't leave the first question. */
export const canGoBack = (route: string, userId: string) =>
  userId === '' || route !== RegistrationQuizRoutes.NameQuestion

export const goBackFrom = (route: string) => {
  if (canGoBack(route, context.auth.selectors.userId)) onGoBackHandler(inFront, route)
}

/**
 * Opens the previous question when the user presses the back key. On Android, the key only works on the first question,
 * where visitors can leave the quiz.
 */
export const useQuestionBackKey = (route: string) => {
  const listen = useCallback(
    () =>
      onBackKey(() => {
        if (platformName() !== 'android' || route === RegistrationQuizRoutes.NameQuestion) goBackFrom(route)
        return true
      }),
    [route],
  )
  useFocusEffect(listen) // a link may have opened another screen above the quiz, which then handles the key
}
