import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { onBackKey } from '@/platform/touch/back-key'

/** Keeps the phone's back button from leaving the screen, but not what lies over it. Only the first `allowBack` counts. */
export const useDisabledBackButton = (allowBack = false) => {
  const navigation = useNavigation()
  const isAllowed = useRef(allowBack).current

  useEffect(() => (isAllowed ? undefined : onBackKey(() => navigation.isFocused())), [isAllowed, navigation])
}
