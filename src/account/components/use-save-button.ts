import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useRef } from 'react'
import type { RouteParams } from '@/navigation/route-params'
import { useStackNavigation } from '@/navigation/use-stack-navigation'

/** One of each kind: the others have the same parameters. */
type Editors = 'EditName' | 'ChangeEmail'

/** Hands "Save" to the header. A second press, while the editor is already closing, does nothing. */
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

/** For an editor of the profile. */
export const useSaveButton = (save: () => void, saveDisabled: boolean) =>
  useHeaderSave(
    save,
    useCallback((onSave) => ({ onSave, saveDisabled }), [saveDisabled]),
  )

/** For what the user signs in with. */
export const useCredentialSaveButton = (save: () => void, saveButtonEnabled: boolean) =>
  useHeaderSave(
    save,
    useCallback((onSaveButtonPress) => ({ onSaveButtonPress, saveButtonEnabled }), [saveButtonEnabled]),
  )
