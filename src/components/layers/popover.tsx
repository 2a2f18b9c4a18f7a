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
  /** What it belongs to: it stands below that, or above where there is no room. */
  anchor: RefObject<ViewInstance | null>
  onClose: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

const EDGE = 10
const GAP = 5

/** A small card beside what was pressed, with the rest of the screen as it was. Open while it is mounted. */
export const Popover = ({ label, anchor, onClose, style, children }: PopoverProps) => {
  const [place, setPlace] = useState<ViewStyle>({ opacity: 0 })
  const [isOpen, setIsOpen] = useState(true)

  // The layer itself isn't measured: at first phones take it to be where it is written.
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
