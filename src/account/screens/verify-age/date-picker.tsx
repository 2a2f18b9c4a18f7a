import { StyleSheet, View } from 'react-native'
import { palette } from '@/resources/theme'
import { DateWheel, WHEEL_ROW_HEIGHT } from './date-wheel'

export interface DatePickerProps {
  /** The chosen day, such as "1998-07-21". Undefined if the typed day is incomplete or not allowed. */
  day?: string
  min: string
  max: string
  label: string
  onChange: (day?: string) => void
  /** Called with true when a wheel starts to turn, and with false when it has stopped. */
  onTurning: (isTurning: boolean) => void
}

const months = 'January February March April May June July August September October November December'.split(' ')

const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)
const partsOf = (day: string) => day.split('-').map(Number) as [year: number, month: number, day: number]
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate()

/** Three wheels for the month, day and year. A day such as 31 February becomes the final day of the month. */
export const DatePicker = ({ min, max, day = max, label, onChange, onTurning }: DatePickerProps) => {
  const [year, month, date] = partsOf(day)
  const [firstYear] = partsOf(min)
  const [lastYear] = partsOf(max)

  const choose = (parts: { year?: number; month?: number; date?: number }) => {
    const chosen = { year, month, date, ...parts }
    const last = Math.min(chosen.date, daysIn(chosen.year, chosen.month))
    const text = [chosen.year, chosen.month, last].map((part) => String(part).padStart(2, '0')).join('-')
    onChange(text < min ? min : text > max ? max : text)
  }

  return (
    <View role="group" aria-label={label} style={styles.row}>
      <View style={styles.mark} />
      <DateWheel
        label="Month"
        items={months}
        index={month - 1}
        onChange={(index) => choose({ month: index + 1 })}
        onTurning={onTurning}
      />
      <DateWheel
        label="Day"
        items={numbers(1, daysIn(year, month)).map(String)}
        index={date - 1}
        onChange={(index) => choose({ date: index + 1 })}
        onTurning={onTurning}
      />
      <DateWheel
        label="Year"
        items={numbers(firstYear, lastYear).map(String)}
        index={year - firstYear}
        onChange={(index) => choose({ year: firstYear + index })}
        onTurning={onTurning}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 5 * WHEEL_ROW_HEIGHT },
  mark: {
    backgroundColor: palette.paperWhite,
    borderRadius: 10,
    height: WHEEL_ROW_HEIGHT,
    left: 0,
    position: 'absolute',
    right: 0,
    top: 2 * WHEEL_ROW_HEIGHT,
  },
})
