import { BlurView } from 'expo-blur'
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { platformName } from '@/platform/platform-name'
import { strings } from '@/resources/strings'
import { palette, scaleSize } from '@/resources/theme'

interface BlurredModalProps {
  /** What it is for, for screen readers. */
  label: string
  onBackdropPress: () => void
  contentContainerStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The frame of the screens that sell something: a box of dark glass over the dimmed screen. */
export const BlurredModal = ({ label, onBackdropPress, contentContainerStyle, children }: BlurredModalProps) => (
  <View style={styles.screen}>
    <Pressable role="button" aria-label={strings.close} style={StyleSheet.absoluteFill} onPress={onBackdropPress} />
    <View
      ref={useModalLayer({ isOpen: true, onBack: onBackdropPress })}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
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
