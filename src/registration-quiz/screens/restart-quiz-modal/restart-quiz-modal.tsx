import { useEffect, useRef } from 'react'
import { Image, Pressable, StyleSheet, View, type ViewInstance } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import { Button } from '@/components/button/button'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, hitSlop, smallCapitalsStyle } from '@/resources/theme'
import { questionMarginBottom } from '../../components/quiz-layout'
import { useRestartQuizDialog } from './use-restart-quiz-dialog'

const SWIPE = 60

/** Asks for confirmation before the quiz restarts, because this deletes the user's answers. */
export const RestartQuizModal = () => {
  const { cancel, restart } = useRestartQuizDialog()
  useEscapeKey(cancel)
  const sheet = useRef<ViewInstance>(null)
  useEffect(() => sheet.current?.focus(), []) // moves the keyboard focus from the results into the dialog
  const swipe = usePanGesture({
    runOnJS: true,
    activeOffsetY: -15,
    onDeactivate: ({ translationY }) => {
      if (translationY < -SWIPE) cancel()
    },
  })

  return (
    <GestureDetector gesture={swipe}>
      <View ref={sheet} role="dialog" aria-modal tabIndex={-1} style={styles.screen}>
        <View style={styles.panel}>
          <Image aria-hidden source={images.cube} style={styles.cube} />
          <Text style={styles.question}>{strings['are-you-sure']}</Text>
          <Button title={strings['restart-quiz']} onPress={restart} />
        </View>
        <Pressable role="button" aria-label={strings.close} hitSlop={hitSlop} style={styles.close} onPress={cancel}>
          <Image source={images.backIcon} style={styles.arrow} />
          <Text style={styles.hint}>{strings['swipe-up']}</Text>
        </Pressable>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    flex: 1,
    justifyContent: 'flex-end',
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingBottom: questionMarginBottom,
  },
  panel: {
    backgroundColor: colors.brandGround,
    borderRadius: 28,
    gap: 28,
    paddingBottom: 24,
    paddingHorizontal: 24,
    paddingTop: 44,
    width: 0.9 * deviceWidth,
  },
  cube: { position: 'absolute', right: -14, top: -64 },
  question: {
    ...smallCapitalsStyle(22),
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: 28,
  },
  close: { alignItems: 'center', gap: 4, marginTop: 20 },
  arrow: { height: 24, tintColor: colors.onColor, transform: [{ rotate: '90deg' }], width: 24 },
  hint: { color: colors.onColor, fontSize: 15 },
})
