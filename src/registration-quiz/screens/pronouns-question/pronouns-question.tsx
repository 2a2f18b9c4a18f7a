import { useLayoutEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { Text } from '@/components/text/text'
import { StorageKeys, store } from '@/core/storage'
import { toggleItem } from '@/core/utilities/lists'
import { usePronouns } from '@/hooks'
import { loadPronounsFromQuiz } from '@/models/quiz/name-and-pronouns'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, deviceWidth, palette } from '@/resources/theme'
import { whiteGradientStyle } from '../../components/decorations'
import { useQuestionBackKey } from '../../components/go-back'
import { QuestionScreen } from '../../components/question-screen'
import { useCompleteQuizStep } from '../../components/use-quiz-step'

export const PronounsQuestion = () => {
  const endStep = useCompleteQuizStep()
  useQuestionBackKey(RegistrationQuizRoutes.PronounsQuestion)
  const { nouns, affiliations } = usePronouns()
  const [chosen, setChosen] = useState<string[]>([])

  useLayoutEffect(() => {
    loadPronounsFromQuiz().then((stored) => setChosen((now) => (now.length > 0 ? now : stored)))
  }, [])

  const goOn = () => {
    store(StorageKeys.Pronouns, chosen)
    endStep()
  }

  return (
    <QuestionScreen
      title={strings['quiz-pronouns-question']}
      background={palette.electricViolet}
      decorations={decorations}
      scrolls
      footer={<Button title={strings.next} disabled={chosen.length === 0} onPress={goOn} />}
    >
      {[nouns, affiliations].map((block) => (
        <View key={block[0]} style={styles.block}>
          {block.map((pronoun, position) => (
            <Pronoun
              key={pronoun}
              text={pronoun}
              isNarrow={position >= 3 && position <= 5}
              isChosen={chosen.includes(pronoun)}
              onPress={() => setChosen((now) => toggleItem(now, pronoun))}
            />
          ))}
        </View>
      ))}
    </QuestionScreen>
  )
}

interface PronounProps {
  text: string
  /** Whether the button is in the second row, where buttons are narrower. */
  isNarrow: boolean
  isChosen: boolean
  onPress: () => void
}
const Pronoun = ({ text, isNarrow, isChosen, onPress }: PronounProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isChosen}
    onPress={onPress}
    onKeyDown={createKeyHandler(' ', onPress)}
    style={[styles.item, isNarrow && styles.narrow, isChosen && styles.chosen]}
  >
    <Text style={[styles.text, isChosen && styles.chosenText]}>{text}</Text>
  </Pressable>
)

const decorations = [
  [images.whiteGradient, { ...whiteGradientStyle, left: -110, top: 140 }],
  [images.pinkX, { right: 18, top: 14 }],
] as const

const styles = StyleSheet.create({
  block: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginHorizontal: -20 },
  item: {
    alignItems: 'center',
    backgroundColor: palette.black2,
    borderRadius: 9,
    marginBottom: 15,
    marginHorizontal: 6,
    paddingVertical: 13,
    width: (deviceWidth - 52 - 24) / 3,
  },
  narrow: { width: (deviceWidth - 82 - 24) / 3 },
  chosen: { backgroundColor: palette.white },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilySemibold,
    fontSize: 16,
    lineHeight: 18,
    textAlign: 'center',
  },
  chosenText: { color: palette.electricViolet },
})
