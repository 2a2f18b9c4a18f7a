import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** Cuts off its content at the screen's edges, so that browsers can't scroll the screen. */
export const Backdrop = ({ children }: { children: ReactNode }) => <View style={styles.backdrop}>{children}</View>

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
})
