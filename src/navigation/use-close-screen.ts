import { CommonActions, useNavigation, useRoute } from '@react-navigation/native'

/** Returns a function that closes this screen. Screens above it remain open. */
export const useCloseScreen = () => {
  const { key } = useRoute()
  const navigation = useNavigation()

  return () => {
    const stack = navigation.getState()
    if (!stack?.routes.some((route) => route.key === key)) return
    navigation.dispatch({ ...CommonActions.goBack(), source: key, target: stack.key })
  }
}
