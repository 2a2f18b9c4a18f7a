import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { useKeyboard } from '@/hooks'
import { bottomInset, colors, palette, scaleSize } from '@/resources/theme'

/** In points. The height that a screen leaves empty above the keyboard, for the error message. */
export const infoTextHeight = 85

/** An error message in a bar above the keyboard. */
export const ValidationError = memo(({ errorText }: { errorText: string }) => {
  const keyboard = useKeyboard()

  return (
    <View style={[styles.place, { bottom: bottomInset + keyboard }]}>
      {errorText !== '' && (
        <View style={styles.bar}>
          <SpokenText style={styles.text}>{errorText}</SpokenText>
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  place: { left: 0, position: 'absolute', right: 0 },
  bar: {
    backgroundColor: palette.lightGrayBlue,
    paddingHorizontal: scaleSize(20),
    paddingVertical: scaleSize(25),
  },
  text: { color: colors.warning, fontSize: scaleSize(14), lineHeight: scaleSize(17), textAlign: 'center' },
})
