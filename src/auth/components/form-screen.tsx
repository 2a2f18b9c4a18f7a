import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/hooks'
import { colors } from '@/resources/theme'

interface FormScreenProps {
  children: ReactNode
  /** Stays in sight at the bottom edge, or on top of the keyboard. */
  button: ReactNode
}

/** The ground of the forms before sign-in. What the keyboard would cover can be scrolled to. */
export const FormScreen = ({ children, button }: FormScreenProps) => {
  const keyboardHeight = useKeyboard()

  return (
    <View style={styles.screen}>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.column, keyboardHeight > 0 && styles.aboveKeyboard]}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
      <View style={{ marginBottom: keyboardHeight }}>{button}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1 },
  scroll: { flex: 1 },
  column: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 16 },
  aboveKeyboard: { paddingBottom: 350 },
})
