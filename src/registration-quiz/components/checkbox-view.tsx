import { StyleSheet, View } from 'react-native'
import { scaleSizeByHeight } from '@/resources/theme'
import type { QuizQuestionParams } from '../flow/quiz-filling-helper'
import { CheckboxItem } from './checkbox-item'
import { CheckboxItemTransparent, type TextAnswerStyles } from './checkbox-item-transparent'

type Answer = QuizQuestionParams['answers'][number]

export interface CheckboxViewProps extends TextAnswerStyles {
  options: Answer[]
  selected: number[]
  onToggle: (id: number) => void
  numberOfColumns: 1 | 2
  /** Whether the answers are only texts, without pictures. */
  transparent?: boolean
}

/** If a list with one column has at most this many answers, its rows are higher. */
const FEW = 5

const inRows = (options: Answer[], columns: number) =>
  Array.from({ length: Math.ceil(options.length / columns) }, (_, row) =>
    options.slice(row * columns, (row + 1) * columns),
  )

export const CheckboxView = ({
  options,
  selected,
  onToggle,
  numberOfColumns,
  transparent,
  ...look
}: CheckboxViewProps) => {
  const draw = ({ id, text, image, textColor }: Answer) => {
    const shared = { text, isActive: selected.includes(id), onPress: () => onToggle(id), testID: `answer-${id}` }
    return transparent ? (
      <CheckboxItemTransparent {...shared} {...look} textColor={textColor} />
    ) : (
      <CheckboxItem {...shared} image={image} />
    )
  }

  const fewRowStyle = options.length <= FEW && styles.roomyRow
  const rowStyle = numberOfColumns === 2 ? [styles.tileRow, transparent && styles.wordsRow] : fewRowStyle

  return (
    <View style={[styles.grid, numberOfColumns === 2 && styles.tiles]}>
      {inRows(options, numberOfColumns).map((row) => (
        <View key={row[0]?.id} style={[styles.row, rowStyle]}>
          {row.map((option) => (
            <View key={option.id} style={styles.cell}>
              {draw(option)}
            </View>
          ))}
          {row.length < numberOfColumns && <View style={styles.cell} />}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { gap: 12 },
  /** If there are two columns, the rows share the available height. */
  tiles: { flexGrow: 1, flexShrink: 1, justifyContent: 'center' },
  row: { flexDirection: 'row', gap: 12 },
  roomyRow: { minHeight: scaleSizeByHeight(72) },
  tileRow: { flex: 1, maxHeight: 250, minHeight: 130 },
  wordsRow: { maxHeight: 150 },
  cell: { flex: 1 },
})
