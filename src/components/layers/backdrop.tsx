import type { ComponentProps } from 'react'
import { Platform, Pressable, StyleSheet, View } from 'react-native'
import { commonStrings } from '@/resources/strings/en/common'

interface BackdropProps extends ComponentProps<typeof View> {
  onClose: () => void
  /** Whether the Tab key reaches the "Close" button in browsers. */
  hasTabStop?: boolean
}

/**
 * The area behind a dialog. A press on this area closes the dialog. On iPhones, the escape gesture of the screen reader
 * also closes the dialog.
 */
export const Backdrop = ({ onClose, hasTabStop = true, children, ...view }: BackdropProps) => (
  <View
    {...view}
    collapsable={false} // keeps the native view, because it receives the escape gesture on iPhones
    onAccessibilityEscape={onClose}
  >
    <Pressable
      role="button"
      aria-label={commonStrings.close}
      tabIndex={hasTabStop || Platform.OS !== 'web' ? 0 : -1}
      style={StyleSheet.absoluteFill}
      onPress={onClose}
      // Without this handler, the screen reader of iPhones would press the dialog in front of this area.
      onAccessibilityTap={onClose}
    />
    {children}
  </View>
)
