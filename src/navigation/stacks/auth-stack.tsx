import { useAuthInitialRoute } from '@/hooks/use-initial-route'
import { nestedRoutes } from '../navigator-tree'
import { AuthRoutes, RootRoutes } from '../routes'
import { RegistationQuizStack } from './registration-quiz-stack'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<AuthRoutes> = {}

/** Everything a visitor sees. A quiz that was left half-way goes on where it stopped. */
export const AuthStack = () => {
  const [initialRoute, quizStep] = useAuthInitialRoute()

  return (
    <ScreenStack
      routes={nestedRoutes[RootRoutes.Auth]}
      initialRouteName={initialRoute}
      screens={{
        ...screens,
        [AuthRoutes.RegistationQuiz]: {
          component: RegistationQuizStack,
          options: fixedScreenOptions,
          initialParams: { initialRouteName: quizStep },
        },
      }}
    />
  )
}
