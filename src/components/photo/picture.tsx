import { Image, type ImageProps } from 'expo-image'
import { usePictureSource } from '@/platform/picture-source'

/** The view beneath all pictures that are loaded. It lets go of them, and of a mouse that drags what they lie on. */
export const Picture = ({ source, ...props }: ImageProps) => (
  <Image draggable={false} {...props} source={usePictureSource(source, props.onError)} />
)
