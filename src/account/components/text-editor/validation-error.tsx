import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { SpokenText } from '@/components/text/spoken-text'
import { useKeyboard } from '@/hooks'
import { bottomInset, colors, palette, scaleSize } from '@/resources/theme'

/** The height that stays free for it. */
export const infoTextHeight = 85

/** Why a text can't be saved: a bar on top of the keyboard. */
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
