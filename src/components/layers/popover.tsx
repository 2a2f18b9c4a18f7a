import { type ReactNode, type RefObject, useState } from 'react'
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import { getApplicationOffset, getApplicationSize } from '@/platform/screen/application-area'
import { bottomInset, colors } from '@/resources/theme'
import { Overlay } from './overlay'

interface PopoverProps {
  label: string
  /**
   * The element that the card explains. The card appears below this element, or above it if there is no space below.
   */
  anchor: RefObject<ViewInstance | null>
  onClose: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

const EDGE = 10
const GAP = 5

/** A small card beside the element that the user has pressed. */
export const Popover = ({ label, anchor, onClose, style, children }: PopoverProps) => {
  const [place, setPlace] = useState<ViewStyle>({ opacity: 0 })
  const [isOpen, setIsOpen] = useState(true)

  // Uses the size of the application, because phones first report a wrong position for the layer.
  const findPlace = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    anchor.current?.measureInWindow((anchorX, anchorY, width, height) => {
      const { x, y } = getApplicationOffset()
      const frame = getApplicationSize()
      const middle = anchorX - x + width / 2
      const above = anchorY - y - GAP - layout.height
      const below = anchorY - y + height + GAP
      const hasRoomBelow = below + layout.height <= frame.height - bottomInset - EDGE
      setPlace({
        left: Math.max(EDGE, Math.min(middle - layout.width / 2, frame.width - EDGE - layout.width)),
        top: hasRoomBelow ? below : Math.max(EDGE, above),
      })
    })

  return (
    <Overlay label={label} isOpen={isOpen} onClose={() => setIsOpen(false)} onHidden={onClose}>
      <View style={styles.area}>
        <View onLayout={findPlace} style={[styles.card, style, place]}>
          {children}
        </View>
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  card: {
    backgroundColor: colors.background,
    borderRadius: 10,
    boxShadow: [{ blurRadius: 24, color: colors.shadow, offsetX: 0, offsetY: 4 }],
    maxWidth: '90%',
    padding: 16,
    position: 'absolute',
  },
})
