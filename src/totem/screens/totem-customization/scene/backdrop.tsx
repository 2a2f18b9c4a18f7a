import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** Cuts off what reaches over the screen's edges. Otherwise a browser would scroll the screen to a card in focus. */
export const Backdrop = ({ children }: { children: ReactNode }) => <View style={styles.backdrop}>{children}</View>

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
})
