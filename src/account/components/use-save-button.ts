import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useRef } from 'react'
import { useStackNavigation } from '@/navigation/use-stack-navigation'

/** Hands "Save" to the header of an editor. A second press, while the editor is already closing, does nothing. */
export const useSaveButton = (save: () => void, saveDisabled: boolean) => {
  const navigation = useStackNavigation<'EditName' | 'EditAbout' | 'EditPronouns' | 'VerifyAge'>()
  const newest = useRef(save)
  useLayoutEffect(() => {
    newest.current = save
  })

  useFocusEffect(
    useCallback(() => {
      const onSave = () => navigation.isFocused() && newest.current()
      navigation.setParams({ onSave, saveDisabled })
    }, [navigation, saveDisabled]),
  )
}
