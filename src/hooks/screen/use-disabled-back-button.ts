import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { onBackKey } from '@/platform/touch/back-key'

/** Disables the back button while the screen is focused. Does nothing if `allowBack` is true in the first render. */
export const useDisabledBackButton = (allowBack = false) => {
  const navigation = useNavigation()
  const isAllowed = useRef(allowBack).current

  useEffect(() => (isAllowed ? undefined : onBackKey(() => navigation.isFocused())), [isAllowed, navigation])
}
