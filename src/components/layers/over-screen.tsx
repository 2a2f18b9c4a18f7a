import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Portal } from 'react-native-teleport'
import { useIsInFront } from '@/hooks/screen/use-is-in-front'
import type { Layer } from './open-layers'

/** False in a part of a screen that is drawn ahead, or kept while another one stands in its place. */
const useIsRunning = () => {
  const [isRunning, setIsRunning] = useState(false)
  useEffect(() => {
    setIsRunning(true)
    return () => setIsRunning(false)
  }, [])
  return isRunning
}

/** Draws controls of a screen above all screens, while theirs is in front. Touches beside them reach what lies below. */
export const OverScreen = ({ layer, children }: { layer: Layer; children: ReactNode }) => {
  const isInFront = useIsInFront()
  const isRunning = useIsRunning()

  return isInFront && isRunning ? (
    <Portal hostName={layer} style={area}>
      <View style={styles.area}>{children}</View>
    </Portal>
  ) : null
}

const area = { position: 'absolute', inset: 0, pointerEvents: 'box-none' } as const

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } })
