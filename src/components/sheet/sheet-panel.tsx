import { BottomSheetProvider, ModalBottomSheet } from '@swmansion/react-native-bottom-sheet'
import { type ReactNode, useEffect } from 'react'
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { useKeyboard } from '@/hooks'
import { strings } from '@/resources/strings'
import { bottomInset, colors, palette, scaleSize } from '@/resources/theme'

export interface BaseSheetProps {
  /** The accessible name of the sheet. */
  label: string
  /** The background colour of the whole sheet, even below short content. */
  color?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

interface SheetPanelProps extends BaseSheetProps {
  isOpen: boolean
  /** While true, the user can't close the sheet with a drag or with a press beside the sheet. */
  isHeld?: boolean
  /** Whether the sheet is a screen of its own. If so, the navigator animates the sheet and dims the background. */
  isScreen?: boolean
  onClose: () => void
  /** Called with true when the sheet begins to open, and with false when the sheet has closed. */
  onVisible?: (isVisible: boolean) => void
}

const CLOSED = 0
const OPEN = 1

/** The visible part of every sheet. `Sheet` loads this file after the launch. */
export const SheetPanel = ({
  isOpen,
  isHeld = false,
  isScreen = false,
  onClose,
  onVisible,
  ...look
}: SheetPanelProps) => {
  const keyboardHeight = useKeyboard()

  useEffect(() => {
    if (!isOpen) return
    Keyboard.dismiss() // closes the keyboard, because long sheets wouldn't fit above it on small phones
    onVisible?.(true)
  }, [isOpen, onVisible])

  return (
    <BottomSheetProvider>
      <ModalBottomSheet
        index={isOpen ? OPEN : CLOSED}
        detents={[
          { value: 0, programmatic: isHeld },
          { value: 'content', insets: { bottom: keyboardHeight } },
        ]}
        animateIn={!isScreen}
        settleDuration={useReducedMotion() ? 1 : 350}
        onIndexChange={(index) => index === CLOSED && onClose()}
        onCloseRequest={isHeld ? undefined : onClose}
        onSettle={(index) => index === CLOSED && onVisible?.(false)}
        scrimColor={isScreen ? colors.transparent : colors.scrim}
        scrimAccessibilityLabel={strings.close}
        surface={<View style={[StyleSheet.absoluteFill, { backgroundColor: look.color ?? colors.background }]} />}
        surfaceStyle={styles.surface}
      >
        <Content {...look} isOpen={isOpen} layer={isScreen ? undefined : 'sheets'} onBack={onClose} />
      </ModalBottomSheet>
    </BottomSheetProvider>
  )
}

type ContentProps = Omit<BaseSheetProps, 'color'> & Parameters<typeof useModalLayer>[0]

const Content = ({ label, style, children, ...layer }: ContentProps) => (
  <View
    ref={useModalLayer(layer)}
    role="dialog"
    aria-modal
    aria-label={label}
    aria-hidden={!layer.isOpen}
    tabIndex={-1}
    style={[styles.content, style]}
  >
    <View style={styles.handle} />
    {children}
  </View>
)

const styles = StyleSheet.create({
  surface: { borderTopLeftRadius: scaleSize(15), borderTopRightRadius: scaleSize(15) },
  content: {
    outlineStyle: 'solid', // removes the focus outline: browsers ignore the width 0 if the style is "auto"
    outlineWidth: 0,
    paddingBottom: bottomInset + scaleSize(25),
    paddingHorizontal: scaleSize(15),
  },
  handle: {
    alignSelf: 'center',
    backgroundColor: palette.black2,
    borderRadius: 2,
    height: 4,
    marginVertical: 10,
    width: scaleSize(45),
  },
})
