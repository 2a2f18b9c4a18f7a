import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'
import type { MediaSource } from '@/api/media'

export interface LargePhotoProps {
  /** Always pass the same object for the same photo. With a new object, browsers load the photo again. */
  source: MediaSource
  /** The height of the photo's container. Without this value, browsers measure the container. */
  height?: number
  onLoadStart?: () => void
  onLoad?: () => void
  onError?: () => void
}

/** A large photo. When the photo is unmounted, its memory is released. */
export const LargePhoto = ({ source, height: _, ...events }: LargePhotoProps) => (
  <Image {...events} source={source} contentFit="cover" priority="high" style={StyleSheet.absoluteFill} />
)
