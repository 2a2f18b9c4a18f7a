import { Image, type ImageSourcePropType, type ImageStyle } from 'react-native'

interface IconProps {
  /** A picture that is installed with the application. */
  source: ImageSourcePropType
  /** The size, the position and the corner radius. Use only plain numbers. */
  style: ImageStyle
}

/** A small built-in picture that renders fast. Use it in long lists. */
export const Icon = (props: IconProps) => <Image {...props} />
