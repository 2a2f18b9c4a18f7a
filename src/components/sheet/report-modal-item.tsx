import { Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { colors, scaleSize } from '@/resources/theme'

interface ReportModalItemProps {
  title: string
  onPress: () => void
  /** Shows the title in red, for harmful or irreversible actions. */
  warning?: boolean
  disabled?: boolean
}

/** One of the actions in a sheet. */
export const ReportModalItem = ({ title, onPress, warning = false, disabled = false }: ReportModalItemProps) => (
  <Pressable
    role="button"
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Text style={[styles.title, warning && styles.warning]}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  row: { borderRadius: 10, paddingVertical: scaleSize(15) },
  pressed: { backgroundColor: colors.surface },
  title: { fontSize: scaleSize(16), lineHeight: scaleSize(19), textAlign: 'center' },
  warning: { color: colors.warning },
})
