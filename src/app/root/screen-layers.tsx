import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { PortalHost, PortalProvider } from 'react-native-teleport'
import { activeLayers$, layersAboveScreens } from '@/components/layers/open-layers'
import { PhotoCropper } from '@/components/photo-cropper/photo-cropper'
import { ActionSheet } from '@/components/sheet/action-sheet'
import { useStream } from '@/hooks/use-stream'

interface LayersProps {
  /** The style of the layers for sheets and menus. Its `zIndex` puts them above other floating elements. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Renders the screens, and above them the portals for sheets and menus. Mount this only once. */
export const ScreenLayers = ({ style, children }: LayersProps) => {
  const open = useStream(activeLayers$)
  const top = Math.max(-1, ...open.map((layer) => layersAboveScreens.indexOf(layer)))

  return (
    <PortalProvider>
      <View aria-hidden={top >= 0} style={styles.screens}>
        {children}
      </View>
      <ActionSheet />
      <PhotoCropper />
      {layersAboveScreens.map((layer, height) => (
        <View key={layer} aria-hidden={top > height} pointerEvents="box-none" style={[StyleSheet.absoluteFill, style]}>
          <PortalHost name={layer} style={StyleSheet.absoluteFill} />
        </View>
      ))}
    </PortalProvider>
  )
}

const styles = StyleSheet.create({ screens: { flex: 1 } })
