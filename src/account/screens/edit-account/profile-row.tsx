import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { RowArrow } from '@/account/components/row-arrow'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, palette } from '@/resources/theme'

interface ProfileRowProps {
  title?: string
  children?: ReactNode
  /** Whether the row has no arrow and ignores presses. */
  disabled?: boolean
  onPress: () => void
}

/** A row for a part of the profile, such as the name. A press opens the editor for this part. */
export const ProfileRow = ({ title, children, disabled = false, onPress }: ProfileRowProps) => (
  <Pressable
    role="button"
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.content}>
      {title && <ProfileRowTitle>{title}</ProfileRowTitle>}
      {children}
    </View>
    <View style={disabled && styles.hidden}>
      <RowArrow color={palette.paperWhite} />
    </View>
  </Pressable>
)

export const ProfileRowTitle = ({ children }: { children: string }) => <Text style={styles.title}>{children}</Text>

interface ProfileRowValueProps {
  text?: string
  /** The text to show if `text` is empty or undefined. */
  placeholder?: string
  capitalised?: boolean
}

export const ProfileRowValue = ({ text, placeholder, capitalised = false }: ProfileRowValueProps) =>
  text ? (
    <Text numberOfLines={3} style={[styles.value, capitalised && styles.capitalised]}>
      {text}
    </Text>
  ) : (
    placeholder && <Text style={[styles.value, styles.placeholder]}>{placeholder}</Text>
  )

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 20,
    paddingVertical: 10,
  },
  pressed: { backgroundColor: palette.lightGrayBlue },
  content: { flex: 1, gap: 6 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 18, lineHeight: 23 },
  value: { color: palette.fiord, fontSize: 16, lineHeight: 22 },
  capitalised: { textTransform: 'capitalize' },
  placeholder: { color: colors.link },
  hidden: { opacity: 0 },
})
