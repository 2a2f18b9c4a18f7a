import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { CloseArrow } from './close-arrow'
import { type SheetLook, SheetPanel } from './sheet-panel'

interface SheetScreenProps extends SheetLook {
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
      <CloseArrow />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
