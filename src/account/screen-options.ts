import type { StackNavigationOptions } from '@react-navigation/stack'
import { ActionScreen } from '@/core/enums'
import type { ScreenProps } from '@/navigation/route-params'
import { strings } from '@/resources/strings'

/** For screens that are only left by doing what they ask for. */
const withoutWayBack: StackNavigationOptions = { headerLeft: () => null, gestureEnabled: false }

export const verifyPhotoOptions = ({ route }: ScreenProps<'VerifyPhoto'>): StackNavigationOptions => ({
  title: strings['mirror-photo'],
  ...(route.params?.preventNavigate && withoutWayBack),
})

export const accountActionOptions = ({ route }: ScreenProps<'AccountActionDescription'>): StackNavigationOptions =>
  route.params?.actionScreen === ActionScreen.ActivateAccount ? withoutWayBack : {}
