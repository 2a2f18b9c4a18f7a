import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Portal } from 'react-native-teleport'
import { useIsComponentVisible } from '@/hooks/screen/use-is-component-visible'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { useStream } from '@/hooks/use-stream'
import { isTabShownEarly$ } from '@/platform/screen/tab-screens'
import type { LayerName } from './open-layers'

interface OverScreenProps {
  layer: LayerName
  /** Whether the children stay mounted while another screen is focused. Their pictures then stay loaded. */
  areKept?: boolean
  children: ReactNode
}

/** Renders the controls of a screen above all screens. The controls are visible only while their screen is focused. */
export const FloatingControls = ({ layer, areKept = false, children }: OverScreenProps) => {
  const isFocused = useIsScreenFocused()
  const isRunning = useIsComponentVisible()
  const isScreenThere = isFocused && isRunning
  const isTabLeft = useStream(isTabShownEarly$)

  return isScreenThere || areKept ? (
    <Portal hostName={layer} style={area}>
      <View style={[styles.area, (isTabLeft || !isScreenThere) && styles.gone]}>{children}</View>
    </Portal>
  ) : null
}

const area = { position: 'absolute', inset: 0, pointerEvents: 'box-none' } as const

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  gone: { display: 'none' },
})
