import { nestedRoutes } from '../navigator-tree'
import { type RegistrationQuizRoutes, RootRoutes } from '../routes'
import { useParams } from '../use-params'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<RegistrationQuizRoutes> = {}

/** Starts at the step that was reached before, if there is one. */
export const RegistationQuizStack = () => {
  const { initialRouteName } = useParams<{ initialRouteName: RegistrationQuizRoutes }>()

  return (
    <ScreenStack
      routes={nestedRoutes[RootRoutes.RegistationQuiz]}
      screens={screens}
      initialRouteName={initialRouteName}
    />
  )
}
