import { Image, type ImageProps } from 'react-native'
import { usePictureSource } from '@/platform/pictures/picture-source'
import { images } from '@/resources/images'

/** React Native's own image view, with a default avatar if there is no picture. */
export const Photo = ({ source, ...props }: Omit<ImageProps, 'source'> & Partial<Pick<ImageProps, 'source'>>) => (
  <Image {...props} source={usePictureSource(source || props.defaultSource || images.defaultAvatar)} />
)
