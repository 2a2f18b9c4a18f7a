import { Image, StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette } from '@/resources/theme'
import { type QuestionAppearance, QuestionScreen } from '../../components/question-screen'
import { useQuizQuestion } from '../../components/use-quiz-step'

export const YesOrNoQuestion = (look: QuestionAppearance) => {
  const { question, answers, complete } = useQuizQuestion()
  const [yes, no] = answers
  const buttons = [
    { title: strings.yes, answer: yes, icon: images.checkIcon, style: styles.yes },
    { title: strings.no, answer: no, icon: images.closeIconWhite, style: styles.no },
  ]

  return (
    <QuestionScreen {...look} title={question}>
      <Image aria-hidden source={images.figure} resizeMode="contain" style={styles.figure} />
      <View style={styles.buttons}>
        {buttons.map(({ title, answer, icon, style }) => (
          <BaseButton
            key={title}
            title={title}
            titleStyle={styles.title}
            icon={icon}
            style={[styles.button, style]}
            onPress={() => answer && complete([answer.id])}
          />
        ))}
      </View>
    </QuestionScreen>
  )
}

const styles = StyleSheet.create({
  figure: { alignSelf: 'center', flex: 1, marginVertical: 'auto', maxHeight: 300, width: '100%' },
  buttons: { gap: 12 },
  button: { borderRadius: 28, height: 56 },
  yes: { backgroundColor: palette.electricViolet },
  no: { backgroundColor: palette.neonPink },
  title: { fontFamily: brandFontFamilyBold, textTransform: 'uppercase' },
})
