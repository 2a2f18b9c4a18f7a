import { Image, type ImageProps } from 'expo-image'
import { usePictureSource } from '@/platform/pictures/picture-source'
import { getTintProps } from '@/platform/views/tint-props'

/** The base component for downloaded pictures. Browsers load each picture at once, even if it isn't visible yet. */
export const BasePicture = ({ source, ...props }: ImageProps) => {
  /** Called if `usePictureSource` can't load the picture. */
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
      // Replaces an empty URL by undefined, because browsers would draw an empty frame.
      source={usePictureSource(source || undefined, fail)}
    />
  )
}
