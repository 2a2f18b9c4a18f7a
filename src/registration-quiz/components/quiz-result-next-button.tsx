import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { trackQuizFinished } from '../quiz-events'
import { questionMarginBottom } from './quiz-layout'

interface QuizResultNextButtonProps {
  /** Resolves with false if the server hasn't accepted the quiz result. The user then stays on this screen. */
  onNextPress: () => Promise<boolean>
}

export const QuizResultNextButton = ({ onNextPress }: QuizResultNextButtonProps) => {
  const isUnderWay = useRef(false)
  const isGone = useRef(false)
  const [isBusy, setIsBusy] = useState(false)

  useEffect(
    () => () => {
      isGone.current = true
    },
    [],
  )

  const press = async () => {
    if (isUnderWay.current) return
    isUnderWay.current = true
    trackQuizFinished()
    setIsBusy(true)
    const hasLeft = await onNextPress()
    setIsBusy(false)
    if (hasLeft || isGone.current) return // keeps the button blocked, because the screen may still be closing
    isUnderWay.current = false
    showAlert(strings.error, strings['default-error-message'])
  }

  return (
    <View style={styles.place}>
      <Button title={strings['let-s-go']} busy={isBusy} onPress={press} />
    </View>
  )
}

const styles = StyleSheet.create({
  place: { bottom: questionMarginBottom, left: 20, position: 'absolute', right: 20 },
})
