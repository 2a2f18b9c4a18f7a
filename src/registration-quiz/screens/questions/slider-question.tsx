import { type ComponentProps, useState } from 'react'
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyMedium } from '@/resources/theme'
import { type QuestionAppearance, QuestionScreen } from '../../components/question-screen'
import { Slider } from '../../components/slider'
import { getSliderAnswer, isSliderValue, SLIDER_MIDDLE_VALUE } from '../../components/slider-values'
import { useQuizQuestion } from '../../components/use-quiz-step'

type SliderQuestionProps = QuestionAppearance & { picture: ImageSourcePropType } & Pick<
    ComponentProps<typeof Slider>,
    'leftIcon' | 'rightIcon' | 'leftIconStyle' | 'rightIconStyle'
  >

/** A question with a slider. The position of the slider determines the answer. */
export const SliderQuestion = (props: SliderQuestionProps) => {
  const { picture, leftIcon, rightIcon, leftIconStyle, rightIconStyle, ...look } = props
  const { question, answers, getHeldAnswer, complete } = useQuizQuestion()
  const [value, setValue] = useState(() => {
    const held = getHeldAnswer()
    return isSliderValue(held) ? held : SLIDER_MIDDLE_VALUE
  })
  const answer = getSliderAnswer(value, answers)
  const next = <Button title={strings.next} onPress={() => answer && complete([answer.id], value)} />

  return (
    <QuestionScreen {...look} title={question} footer={next}>
      <Image aria-hidden source={picture} resizeMode="contain" style={styles.picture} />
      <Slider
        label={question}
        valueText={answer?.text}
        leftIcon={leftIcon}
        rightIcon={rightIcon}
        leftIconStyle={leftIconStyle}
        rightIconStyle={rightIconStyle}
        currentValue={value}
        onValueChange={setValue}
      />
      <Text aria-hidden style={styles.answer}>
        {answer?.text}
      </Text>
    </QuestionScreen>
  )
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', flexShrink: 1, height: 220, width: '100%' },
  answer: { fontFamily: brandFontFamilyMedium, fontSize: 18, lineHeight: 23, minHeight: 46, textAlign: 'center' },
})
