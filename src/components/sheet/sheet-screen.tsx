import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseScreenButton } from './close-screen-button'
import { type BaseSheetProps, SheetPanel } from './sheet-panel'

interface SheetScreenProps extends BaseSheetProps {
  /** Something is under way: only the arrow closes it. */
  isHeld?: boolean
}

/** A sheet with a route of its own, opened with the options for modals. Closing it goes back. */
export const SheetScreen = (props: SheetScreenProps) => {
  const { goBack, setOptions } = useNavigation()
  useLayoutEffect(() => setOptions({ gestureEnabled: false }), [setOptions]) // a drag moves the sheet, not its screen

  return (
    <View style={styles.screen}>
      <SheetPanel {...props} isOpen isScreen onClose={goBack} />
      <CloseScreenButton />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
