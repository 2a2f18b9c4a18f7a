import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { announceToScreenReader } from '@/platform/screen/announce-to-screen-reader'
import { strings } from '@/resources/strings'
import { brandFontFamily, brandFontFamilyBold, colors } from '@/resources/theme'

interface NumericInputProps {
  currentValue: number
  onChange: (value: number) => void
  disabled?: boolean
}

/** A number with two buttons that change it. The minimum is 1. */
export const NumericInput = ({ currentValue, onChange, disabled }: NumericInputProps) => {
  const change = (value: number) => {
    onChange(value)
    announceToScreenReader(String(value))
  }

  return (
    <View style={styles.row}>
      <Step
        sign="−"
        label={strings['one-less']}
        disabled={disabled || currentValue <= 1}
        onPress={() => change(currentValue - 1)}
      />
      <Text role="status" style={styles.value}>
        {currentValue}
      </Text>
      <Step sign="+" label={strings['one-more']} disabled={disabled} onPress={() => change(currentValue + 1)} />
    </View>
  )
}

interface StepProps {
  sign: string
  label: string
  disabled?: boolean
  onPress: () => void
}

const Step = ({ sign, label, disabled = false, onPress }: StepProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.step, (pressed || disabled) && styles.faint]}
  >
    <Text style={styles.sign}>{sign}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  step: { alignItems: 'center', height: 50, justifyContent: 'center', width: 85 },
  faint: { opacity: 0.5 },
  sign: { color: colors.onColor, fontFamily: brandFontFamily, fontSize: 44, lineHeight: 50 },
  value: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 36, lineHeight: 42 },
})
