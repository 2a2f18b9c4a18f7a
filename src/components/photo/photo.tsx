import { Image, type ImageProps } from 'react-native'
import { usePictureSource } from '@/platform/pictures/picture-source'
import { images } from '@/resources/images'

/** The platform's plain picture view, with an avatar where there is nothing to show. */
export const Photo = ({ source, ...props }: Omit<ImageProps, 'source'> & Partial<Pick<ImageProps, 'source'>>) => (
  <Image {...props} source={usePictureSource(source || props.defaultSource || images.defaultAvatar)} />
)
