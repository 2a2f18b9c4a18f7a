import { StyleSheet, View } from 'react-native'
import { useStream } from '@/hooks/use-stream'
import { bottomInset, palette } from '@/resources/theme'
import { isNavigationBarWhite$ } from '../services/bar-services'

/** The background of Android's system buttons, which are transparent. */
export const NavigationBarBackground = () => {
  const isWhite = useStream(isNavigationBarWhite$)
  return <View style={[styles.strip, isWhite && styles.white]} />
}

const styles = StyleSheet.create({
  strip: {
    backgroundColor: palette.black,
    bottom: 0,
    height: bottomInset,
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
  },
  white: { backgroundColor: palette.white },
})
