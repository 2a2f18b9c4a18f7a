import { Image, type ImageProps } from 'expo-image'
import { usePictureSource } from '@/platform/pictures/picture-source'
import { getTintProps } from '@/platform/views/tint-props'

/**
 * The view beneath all pictures that are loaded. It lets go of them, and of a mouse that drags what they lie on. They load
 * at once: browsers would wait until a list has brought them into sight.
 */
export const BasePicture = ({ source, ...props }: ImageProps) => {
  /** As the view tells it of what it loads itself. */
  const fail: ImageProps['onError'] = (event) => {
    props.onError?.(event)
    props.onLoadEnd?.()
  }

  return (
    <Image
      draggable={false}
      loading="eager"
      {...props}
      {...getTintProps(props)}
      source={usePictureSource(source || undefined, fail)} // an empty address would be drawn as a frame
    />
  )
}
