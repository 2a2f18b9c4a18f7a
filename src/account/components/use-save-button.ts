import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useRef } from 'react'
import type { RouteParams } from '@/navigation/route-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'

/** Two editors with a "Save" button, as examples. All others have the same parameters as one of these. */
type Editors = 'EditName' | 'ChangeEmail'

/** Connects `save` to the "Save" button in the header. While the screen is closing, the button does nothing. */
const useHeaderSave = (save: () => void, toParams: (onSave: () => void) => Partial<RouteParams[Editors]>) => {
  const navigation = useStackNavigation<Editors>()
  const newest = useRef(save)
  useLayoutEffect(() => {
    newest.current = save
  })

  useFocusEffect(
    useCallback(() => {
      navigation.setParams(toParams(() => navigation.isFocused() && newest.current()))
    }, [navigation, toParams]),
  )
}

/** Sets what the "Save" button in the header does. For screens that edit the profile. */
export const useSaveButton = (save: () => void, saveDisabled: boolean) =>
  useHeaderSave(
    save,
    useCallback((onSave) => ({ onSave, saveDisabled }), [saveDisabled]),
  )

/** Sets what the "Save" button in the header does. For the editors of the e-mail address and the password. */
export const useCredentialSaveButton = (save: () => void, saveButtonEnabled: boolean) =>
  useHeaderSave(
    save,
    useCallback((onSaveButtonPress) => ({ onSaveButtonPress, saveButtonEnabled }), [saveButtonEnabled]),
  )
