import { StyleSheet, View } from 'react-native'
import { Animation } from '@/components/animation/animation'
import { Button } from '@/components/button/button'
import { SpokenText } from '@/components/text/spoken-text'
import { useDisabledBackButton } from '@/hooks'
import { animations } from '@/resources/animations'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium, styleVariables } from '@/resources/theme'
import { questionMarginBottom } from '../../components/quiz-layout'
import { useCompleteQuizStep } from '../../components/use-quiz-step'
import { usePreloadTotemPictures } from '../quiz-results/use-quiz-result'
import { useQuizProcessing } from './use-quiz-processing'

export const ResultsLoader = () => {
  useDisabledBackButton()
  usePreloadTotemPictures()
  const endStep = useCompleteQuizStep()
  const { hasFailed, isSlow, tryAgain } = useQuizProcessing(endStep)

  return (
    <View aria-busy={!hasFailed} style={styles.screen}>
      <Animation
        key={String(hasFailed)} // stops the animation after a failure, and restarts it for the next attempt
        source={animations.resultsLoader}
        autoPlay={!hasFailed}
        loop
        style={styles.animation}
      />
      {isSlow && !hasFailed && (
        <SpokenText style={[styles.text, styles.news]}>{strings['quiz-takes-longer']}</SpokenText>
      )}
      {hasFailed && (
        <View style={styles.failure}>
          <SpokenText style={styles.text}>{strings['default-error-message']}</SpokenText>
          <Button title={strings['try-again-button']} onPress={tryAgain} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', backgroundColor: styleVariables.$focusedColor, flex: 1, justifyContent: 'center' },
  animation: { height: 240, width: 240 },
  /**
   * The message below the animation. Its absolute position keeps the animation from moving when the message appears.
   */
  news: { left: 20, marginTop: 140, position: 'absolute', right: 20, top: '50%' },
  failure: { bottom: questionMarginBottom, gap: 20, left: 20, position: 'absolute', right: 20 },
  text: { fontFamily: brandFontFamilyMedium, fontSize: 18, lineHeight: 24, textAlign: 'center' },
})
