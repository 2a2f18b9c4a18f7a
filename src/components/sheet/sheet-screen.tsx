import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlopLeft16, topInset } from '@/resources/theme'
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
      <Pressable role="button" aria-label={strings.close} hitSlop={hitSlopLeft16} style={styles.back} onPress={goBack}>
        <Image source={images.backArrow} style={styles.arrow} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: {
    alignItems: 'center',
    backgroundColor: colors.brandGround, // the arrow is white, and may lie on texts of the screen below
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    left: 16,
    position: 'absolute',
    top: topInset + 20,
    width: 36,
  },
  arrow: { height: 18, marginRight: 2, width: 12 },
})
