import { useState } from 'react'
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native'
import { Text } from '@/components/text/text'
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
export const ReadMore = ({ text, lines, moreTitle, lessTitle, style }: ReadMoreProps) => {
  const [isOpen, setIsOpen] = useState(false)
  const [fullHeight, setFullHeight] = useState(0)
  const cutHeight = lines * style.lineHeight

  return (
    <View>
      <View style={[styles.frame, !isOpen && { maxHeight: cutHeight }]}>
        <Text style={[styles.text, style]} onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}>
          {text}
        </Text>
      </View>
      {fullHeight > cutHeight + 1 && (
        <Pressable role="button" aria-expanded={isOpen} hitSlop={hitSlop} onPress={() => setIsOpen(!isOpen)}>
          <Text style={[style, styles.footer]}>{isOpen ? lessTitle : moreTitle}</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  text: { flexShrink: 0 },
  footer: { fontFamily: brandFontFamilySemibold, marginTop: 8 },
})
