import type { ReactNode } from 'react'
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, colors, hitSlopLeft16, topInset } from '@/resources/theme'

interface SheetProps {
  onClose: () => void
  /** The arrow closes also when a touch beside the sheet must not. */
  canCloseByBackdrop?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A panel at the bottom edge of a modal screen; a touch beside it closes it. */
export const Sheet = ({ onClose, canCloseByBackdrop = true, style, children }: SheetProps) => (
  <View style={styles.screen}>
    <Pressable
      aria-hidden // the arrow says the same
      tabIndex={-1}
      testID="backdrop"
      style={StyleSheet.absoluteFill}
      disabled={!canCloseByBackdrop}
      onPress={onClose}
    />
    <Pressable role="button" aria-label={strings.close} hitSlop={hitSlopLeft16} style={styles.back} onPress={onClose}>
      <Image source={images.backArrow} style={styles.arrow} />
    </Pressable>
    <View style={[styles.panel, style]}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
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
  panel: {
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingBottom: bottomInset + 24,
    paddingHorizontal: 20,
    paddingTop: 28,
  },
})
