import { Pressable, StyleSheet } from 'react-native'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

interface ListItemProps {
  title: string
  selected: boolean
  onToggle: (title: string) => void
}

export const ListItem = ({ title, selected, onToggle }: ListItemProps) => (
  <Pressable
    role="radio"
    aria-checked={selected}
    onPress={() => onToggle(title)}
    onKeyDown={createKeyHandler(' ', () => onToggle(title))}
    style={({ pressed }) => [styles.row, pressed && styles.pressed, selected && styles.selected]}
  >
    <Text style={[styles.title, selected && styles.selectedTitle]}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 44, paddingHorizontal: scaleSize(12), paddingVertical: scaleSize(10) },
  pressed: { backgroundColor: colors.surface },
  selected: { backgroundColor: palette.springGreen },
  title: { fontSize: scaleSize(16), lineHeight: scaleSize(19) },
  selectedTitle: { fontFamily: brandFontFamilyBold },
})
