import { type ReactNode, useRef } from 'react'
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { ErrorRow } from '@/components/text-field/text-field'
import { useKeyboard } from '@/hooks'
import { colors } from '@/resources/theme'

interface FormScreenProps {
  children: ReactNode
  /** Why the form as a whole was refused: below its fields, and in sight also on a low screen with its keyboard. */
  refusal?: string
  /** Stays in sight at the bottom edge, or on top of the keyboard. */
  button: ReactNode
}

/** The ground of the forms before sign-in. What the keyboard would cover can be scrolled to. */
export const FormScreen = ({ children, refusal, button }: FormScreenProps) => {
  const keyboardHeight = useKeyboard()
  const form = useRef<ScrollViewInstance>(null)
  const room = useRef(0)

  const bringIntoSight = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (refusal) form.current?.scrollTo({ y: Math.max(0, layout.y + layout.height - room.current) })
  }

  return (
    <View style={styles.screen}>
      <ScrollView
        ref={form}
        onLayout={({ nativeEvent: { layout } }) => {
          room.current = layout.height
        }}
        style={styles.scroll}
        contentContainerStyle={[styles.column, keyboardHeight > 0 && styles.aboveKeyboard]}
        keyboardShouldPersistTaps="handled"
      >
        {children}
        {refusal !== undefined && (
          <View key={refusal} onLayout={bringIntoSight}>
            <ErrorRow text={refusal} />
          </View>
        )}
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
