import { CommonActions, useNavigation, useRoute } from '@react-navigation/native'

/** Takes the screen itself away and no other: also from beneath others, and nothing when it is gone already. */
export const useCloseScreen = () => {
  const { key } = useRoute()
  const navigation = useNavigation()

  return () => {
    const stack = navigation.getState()
    if (!stack?.routes.some((route) => route.key === key)) return
    navigation.dispatch({ ...CommonActions.goBack(), source: key, target: stack.key })
  }
}
