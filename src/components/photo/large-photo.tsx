import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import type { MediaSource } from '@/api/media'

export interface LargePhotoProps {
  /** Always the same record for the same photo, else it is loaded again. */
  source: MediaSource
  /** Of its place, which it fills. Without it a browser has to look. */
  height?: number
  onLoadStart?: () => void
  onLoad?: () => void
  onError?: () => void
}

/** A photo for lists of many: it is let go with its view. */
export const LargePhoto = ({ source, height: _, ...events }: LargePhotoProps) => (
  <Image {...events} source={source} contentFit="cover" priority="high" style={StyleSheet.absoluteFill} />
)
