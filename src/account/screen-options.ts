import type { StackNavigationOptions, StackScreenProps } from '@react-navigation/stack'
import { ActionScreen } from '@/core/enums'
import type { AnyParams } from '@/navigation/routes'
import { strings } from '@/resources/strings'

type Route = Pick<StackScreenProps<AnyParams>, 'route'>

/** For screens that are only left by doing what they ask for. */
const withoutWayBack: StackNavigationOptions = { headerLeft: () => null, gestureEnabled: false }

export const verifyPhotoOptions = ({ route }: Route): StackNavigationOptions => {
  const { preventNavigate = false }: { preventNavigate?: boolean } = route.params ?? {}
  return { title: strings['mirror-photo'], ...(preventNavigate && withoutWayBack) }
}

export const accountActionOptions = ({ route }: Route): StackNavigationOptions => {
  const { actionScreen }: { actionScreen?: ActionScreen } = route.params ?? {}
  return actionScreen === ActionScreen.ActivateAccount ? withoutWayBack : {}
}
