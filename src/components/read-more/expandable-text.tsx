import { useState } from 'react'
import { StyleSheet, type TextStyle, View } from 'react-native'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { brandFontFamilySemibold, hitSlop } from '@/resources/theme'

interface ReadMoreProps {
  text: string
  /** The number of visible lines while the text is collapsed. */
  lines: number
  moreTitle: string
  lessTitle: string
  style: TextStyle & { lineHeight: number }
}

/** A long text that is collapsed at first. A button below expands and collapses it. */
export const ExpandableText = ({ text, lines, moreTitle, lessTitle, style }: ReadMoreProps) => {
  const [isOpen, setIsOpen] = useState(false)
  const cutHeight = lines * style.lineHeight
  const [fullHeight, setFullHeight] = useState(cutHeight)

  return (
    <View>
      <View style={[styles.frame, { height: isOpen ? fullHeight : Math.min(fullHeight, cutHeight) }]}>
        <Text style={[styles.text, style]} onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}>
          {text}
        </Text>
      </View>
      {fullHeight > cutHeight + 1 && (
        <PressableInScrollView
          role="button"
          aria-expanded={isOpen}
          hitSlop={hitSlop}
          onPress={() => setIsOpen(!isOpen)}
        >
          <Text style={[style, styles.footer]}>{isOpen ? lessTitle : moreTitle}</Text>
        </PressableInScrollView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  /** Takes the text out of the layout, because phones would otherwise measure only the visible lines. */
  text: { left: 0, position: 'absolute', right: 0, top: 0 },
  footer: { fontFamily: brandFontFamilySemibold, marginTop: 8 },
})
