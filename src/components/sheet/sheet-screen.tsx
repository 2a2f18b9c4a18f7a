import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseScreenButton } from './close-screen-button'
import { type BaseSheetProps, SheetPanel } from './sheet-panel'

interface SheetScreenProps extends BaseSheetProps {
  /** While true, the user can't close the sheet with a drag or with a press beside the sheet. */
  isHeld?: boolean
}

/** A screen that looks like a sheet. Register the screen with `defaultModalScreenOptions`. */
export const SheetScreen = (props: SheetScreenProps) => {
  const { goBack, setOptions } = useNavigation()
  // Switches off the navigator's gesture, so that a drag moves the sheet, not the screen.
  useLayoutEffect(() => setOptions({ gestureEnabled: false }), [setOptions])

  return (
    <View style={styles.screen}>
      <SheetPanel {...props} isOpen isScreen onClose={goBack} />
      <CloseScreenButton />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
