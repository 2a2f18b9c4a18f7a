import { nestedRoutes } from '../navigator-tree'
import { AuthRoutes, RootRoutes } from '../routes'
import { RegistationQuizStack } from './registration-quiz-stack'
import { fixedScreenOptions, ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<AuthRoutes> = {
  [AuthRoutes.RegistationQuiz]: { component: RegistationQuizStack, options: fixedScreenOptions },
}

export const AuthStack = () => <ScreenStack routes={nestedRoutes[RootRoutes.Auth]} screens={screens} />
