import type { ComponentProps } from 'react'
import { Platform, Pressable, StyleSheet, View } from 'react-native'
import { commonStrings } from '@/resources/strings/en/common'

interface BackdropProps extends ComponentProps<typeof View> {
  onClose: () => void
  /** Whether browsers stop at "Close" on the way through a window by the Tab key. */
  hasTabStop?: boolean
}

/**
 * What a window lies on. A touch beside the window closes it. Screen readers find a button there, and on iPhones, which
 * have no back key, two fingers that draw a Z close it as well.
 */
export const Backdrop = ({ onClose, hasTabStop = true, children, ...view }: BackdropProps) => (
  <View
    {...view}
    collapsable={false} // else iPhones may have no view that could hear of the gesture
    onAccessibilityEscape={onClose}
  >
    <Pressable
      role="button"
      aria-label={commonStrings.close}
      tabIndex={hasTabStop || Platform.OS !== 'web' ? 0 : -1}
      style={StyleSheet.absoluteFill}
      onPress={onClose}
      onAccessibilityTap={onClose} // iPhones would press what lies over its middle
    />
    {children}
  </View>
)
