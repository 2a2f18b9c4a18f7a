import { useState } from 'react'
import { Button } from '@/components/button/button'
import { toggleItem } from '@/core/utilities/lists'
import { strings } from '@/resources/strings'
import { CheckboxView, type CheckboxViewProps } from '../../components/checkbox-view'
import { type QuestionAppearance, QuestionScreen } from '../../components/question-screen'
import { useQuizQuestion } from '../../components/use-quiz-step'

interface ChoiceProps extends QuestionAppearance {
  list: Omit<CheckboxViewProps, 'options' | 'selected' | 'onToggle' | 'multiSelection'>
}

/** A question to which the user gives one answer. A press on an answer opens the next step. */
export const SingleChoiceQuestion = ({ list, ...look }: ChoiceProps) => {
  const { question, answers, complete } = useQuizQuestion()
  const [selected, setSelected] = useState<number[]>([])

  const choose = (id: number) => {
    if (complete([id])) setSelected([id])
  }

  return (
    <QuestionScreen {...look} title={question}>
      <CheckboxView {...list} options={answers} selected={selected} onToggle={choose} />
    </QuestionScreen>
  )
}

/** A question with several possible answers. The next button appears when the user has chosen an answer. */
export const MultipleChoiceQuestion = ({ list, ...look }: ChoiceProps) => {
  const { question, answers, getHeldAnswer, complete } = useQuizQuestion()
  const [selected, setSelected] = useState(() => {
    const held = getHeldAnswer()
    return Array.isArray(held) ? held.filter((id) => answers.some((answer) => answer.id === id)) : []
  })

  const toggle = (id: number) => setSelected((chosen) => toggleItem(chosen, id))
  const next = selected.length > 0 && <Button title={strings.next} onPress={() => complete(selected, selected)} />

  return (
    <QuestionScreen {...look} title={question} footer={next}>
      <CheckboxView {...list} multiSelection options={answers} selected={selected} onToggle={toggle} />
    </QuestionScreen>
  )
}
