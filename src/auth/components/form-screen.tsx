import { type ReactNode, useRef, useState } from 'react'
import {
  ActivityIndicator,
  Image,
  type LayoutChangeEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native'
import { SpaceFillingPicture } from '@/components/free-space/space-filling-picture'
import { FieldErrorRow } from '@/components/text-field/text-field'
import { useKeyboard } from '@/hooks'
import { images } from '@/resources/images'
import { colors } from '@/resources/theme'

interface FormScreenProps {
  children: ReactNode
  /** An error message below the fields. The form scrolls until the message is visible. */
  refusal?: string
  isBusy?: boolean
  /** The button is always visible: at the bottom of the screen, or above the keyboard. */
  button: ReactNode
}

/** The layout of forms for users who aren't signed in. The user can scroll to fields behind the keyboard. */
export const FormScreen = ({ children, refusal, isBusy = false, button }: FormScreenProps) => {
  const keyboardHeight = useKeyboard()
  const form = useRef<ScrollViewInstance>(null)
  const [room, setRoom] = useState(0)

  const bringIntoSight = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (refusal) form.current?.scrollTo({ y: Math.max(0, layout.y + layout.height - room) })
  }

  return (
    <View style={styles.screen}>
      <ScrollView
        ref={form}
        onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)}
        style={styles.scroll}
        contentContainerStyle={keyboardHeight > 0 && styles.aboveKeyboard}
        keyboardShouldPersistTaps="handled"
      >
        <View style={[styles.column, { minHeight: room }]}>
          {children}
          {refusal !== undefined && (
            <View key={refusal} onLayout={bringIntoSight}>
              <FieldErrorRow text={refusal} />
            </View>
          )}
          <View style={styles.rest}>
            <SpaceFillingPicture largest={280}>
              {(size) => (
                <Image
                  source={images.figure}
                  resizeMode="contain"
                  style={[{ height: size, width: size }, isBusy && styles.faint]}
                />
              )}
            </SpaceFillingPicture>
            {isBusy && <ActivityIndicator color={colors.onColor} size="large" style={StyleSheet.absoluteFill} />}
          </View>
        </View>
      </ScrollView>
      <View style={{ marginBottom: keyboardHeight }}>{button}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1 },
  scroll: { flex: 1 },
  column: { paddingHorizontal: 24, paddingTop: 16 },
  rest: { flexGrow: 1 },
  faint: { opacity: 0.3 },
  aboveKeyboard: { paddingBottom: 350 },
})
