import { useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native'
import { Button } from '@/components/button/button'
import { context } from '@/context'
import { StorageKeys, store } from '@/core/storage'
import { useKeyboard, useStopwords } from '@/hooks'
import { loadNameFromQuiz } from '@/models/quiz/name-and-pronouns'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { NotificationType } from '@/notifications/local-notification'
import { LocalNotifications } from '@/notifications/local-notifications'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, iphone5media, palette } from '@/resources/theme'
import { Decorations } from '../../components/decorations'
import { useQuestionBackKey } from '../../components/go-back'
import { QuestionTitle } from '../../components/question-title'
import {
  fitFontSizeToScreen,
  nextButtonSpace,
  questionMarginBottom,
  questionMarginTop,
} from '../../components/quiz-layout'
import { QuizStepContainer } from '../../components/quiz-step-container'
import { usePreloadPronouns } from '../../components/use-preload-pronouns'
import { useCompleteQuizStep } from '../../components/use-quiz-step'
import { getNameError, NAME_MAX_LENGTH } from './name-rules'

/** Hides the error message about the name, because it covers the back button. */
const withdrawObjection = () => LocalNotifications.withdraw(NotificationType.NameValidationError)

export const NameQuestion = () => {
  const endStep = useCompleteQuizStep()
  usePreloadPronouns()
  useQuestionBackKey(RegistrationQuizRoutes.NameQuestion)
  const keyboard = useKeyboard()
  const stopwords = useStopwords()
  const [text, setText] = useState('')
  const field = useRef<TextInputInstance>(null)
  const name = text.trim()

  useLayoutEffect(() => {
    // If no user is signed in, the loaded name may belong to the previous user.
    const known = context.auth.selectors.userId ? context.currentUser.selectors.name : ''
    loadNameFromQuiz().then((stored) => setText((typed) => typed || known || stored))
  }, [])

  const write = (next: string) => {
    setText(next)
    withdrawObjection()
  }
  const goOn = () => {
    withdrawObjection()
    const objection = getNameError(name, stopwords)
    if (objection) LocalNotifications.notify({ type: NotificationType.NameValidationError, payload: objection })
    if (objection || name === '') return
    store(StorageKeys.UserName, name)
    if (context.auth.selectors.userId) context.currentUser.actions.updateUser({ user: { name } })
    endStep()
  }

  return (
    <QuizStepContainer label={strings['quiz-name-question']} field={field} style={styles.screen}>
      <Decorations pictures={decorations} />
      <View style={[styles.column, { marginBottom: nextButtonSpace + keyboard }]}>
        <QuestionTitle text={strings['quiz-name-question']} />
        <TextInput
          ref={field}
          autoCorrect={false}
          autoComplete="given-name"
          aria-label={strings['quiz-name-question']}
          allowFontScaling={false}
          maxLength={NAME_MAX_LENGTH}
          returnKeyType="next"
          selectionColor={colors.onColor}
          submitBehavior="submit"
          blurOnSubmit={false} // keeps the focus in browsers, because they ignore `submitBehavior`
          style={[styles.input, { fontSize: fitFontSizeToScreen(text, largest) }]}
          value={text}
          onChangeText={write}
          onSubmitEditing={goOn}
        />
      </View>
      <View style={[styles.footer, { bottom: questionMarginBottom + keyboard }]}>
        <Button title={strings.next} disabled={name === ''} onPress={goOn} />
      </View>
    </QuizStepContainer>
  )
}

/** The largest font size of the name. Long names get a smaller one while the user types. */
const { fontSize: largest } = { fontSize: 46, ...iphone5media({ fontSize: 32 }) }

const decorations = [[images.cube, { right: -28, top: -20 }]] as const

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.electricViolet, overflow: 'hidden' },
  column: { flex: 1, gap: 12, justifyContent: 'center', marginTop: questionMarginTop, paddingHorizontal: 20 },
  input: {
    borderBottomColor: palette.white2,
    borderBottomWidth: 2,
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    height: 64,
    outlineStyle: 'solid', // makes the browser accept the width of 0, which hides the focus outline
    outlineWidth: 0,
    textAlign: 'center',
    width: '100%',
  },
  footer: { bottom: questionMarginBottom, left: 20, position: 'absolute', right: 20 },
})
