import { BottomSheetProvider, ModalBottomSheet } from '@swmansion/react-native-bottom-sheet'
import { type ReactNode, useEffect } from 'react'
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { useKeyboard } from '@/hooks'
import { strings } from '@/resources/strings'
import { bottomInset, colors, palette, scaleSize } from '@/resources/theme'

export interface BaseSheetProps {
  /** What it is for, for screen readers. */
  label: string
  /** The ground also shows where the content gets lower. */
  color?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

interface SheetPanelProps extends BaseSheetProps {
  isOpen: boolean
  /** Neither a touch beside it nor a drag closes it meanwhile. */
  isHeld?: boolean
  /** The sheet is a screen: its way in, the dimming and the back key are the navigator's. */
  isScreen?: boolean
  onClose: () => void
  /** Told as it sets out, and once it is gone. */
  onVisible?: (isVisible: boolean) => void
}

const CLOSED = 0
const OPEN = 1

/** The moving part of every sheet. Loaded when the first one opens. */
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
    Keyboard.dismiss() // above one that is open for the screen beneath, small phones have no room for long sheets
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
    outlineStyle: 'solid', // the browser's own frame has no width to take away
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
