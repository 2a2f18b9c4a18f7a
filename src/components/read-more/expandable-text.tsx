import { useState } from 'react'
import { StyleSheet, type TextStyle, View } from 'react-native'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { brandFontFamilySemibold, hitSlop } from '@/resources/theme'

interface ReadMoreProps {
  text: string
  /** How many lines show until the rest is asked for. */
  lines: number
  moreTitle: string
  lessTitle: string
  style: TextStyle & { lineHeight: number }
}

/** A long text that begins short. */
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
  text: { left: 0, position: 'absolute', right: 0, top: 0 }, // else phones measure it no higher than its frame
  footer: { fontFamily: brandFontFamilySemibold, marginTop: 8 },
})
