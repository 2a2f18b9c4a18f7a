import { BlurView } from 'expo-blur'
import { type ReactNode, useState } from 'react'
import {
  type KeyDownEvent,
  LayoutAnimation,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { platformName } from '@/platform/platform-name'
import { strings } from '@/resources/strings'
import { palette, scaleSize } from '@/resources/theme'

interface BlurredModalProps {
  /** What it is for, for screen readers. */
  label: string
  onBackdropPress: () => void
  /** How far the purchase is. With each change the box glides into its new size; browsers show it at once. */
  stage: unknown
  contentContainerStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

const useAnimatedLayout = (stage: unknown) => {
  const isCalm = useReducedMotion()
  const [lastStage, setLastStage] = useState(stage)
  if (stage === lastStage) return
  setLastStage(stage)
  if (!isCalm) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
}

/** The frame of the screens that sell something: a box of dark glass over the dimmed screen. */
export const BlurredModal = ({ label, onBackdropPress, stage, contentContainerStyle, children }: BlurredModalProps) => {
  useAnimatedLayout(stage)
  const closeByEscape = (event: KeyDownEvent) => event.nativeEvent.key === 'Escape' && onBackdropPress()

  return (
    <View style={styles.screen}>
      <Pressable role="button" aria-label={strings.close} style={StyleSheet.absoluteFill} onPress={onBackdropPress} />
      <View
        ref={useModalLayer({ isOpen: true, onBack: onBackdropPress })}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        onKeyDown={closeByEscape}
        style={[styles.content, contentContainerStyle]}
      >
        <View pointerEvents="none" style={styles.glass}>
          {platformName() === 'ios' && <BlurView tint="light" intensity={10} style={StyleSheet.absoluteFill} />}
          <View style={styles.shade} />
        </View>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: scaleSize(20) },
  content: {
    borderRadius: scaleSize(10),
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingBottom: scaleSize(38),
    paddingHorizontal: scaleSize(40),
  },
  glass: {
    ...StyleSheet.absoluteFill,
    backgroundColor: palette.white12,
    borderRadius: scaleSize(20),
    overflow: 'hidden',
  },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: palette.black3 },
})
