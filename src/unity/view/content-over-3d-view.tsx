import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FloatingControls } from '@/components/layers/floating-controls'
import type { LayerName } from '@/components/layers/open-layers'
import { useIsScreenCovered, useIsUnityEnabled } from '@/hooks'
import { useIsIn3dView } from './use-is-in-3d-view'

/**
 * Renders content above the totem. If the 3D view is visible, the content floats above all screens. With a 3D view,
 * both versions are always rendered, so that their pictures are loaded.
 */
export const ContentOver3dView = ({ layer, children }: { layer: LayerName; children: ReactNode }) => {
  const isUnityEnabled = useIsUnityEnabled()
  const isIn3dView = useIsIn3dView(useIsScreenCovered())

  if (!isUnityEnabled) return children
  return (
    <>
      <View style={[styles.area, isIn3dView && styles.gone]}>{children}</View>
      <FloatingControls layer={layer} areKept>
        <View style={[styles.area, !isIn3dView && styles.gone]}>{children}</View>
      </FloatingControls>
    </>
  )
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  gone: { display: 'none' },
})
