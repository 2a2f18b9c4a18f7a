import { Image, type ImageSourcePropType, type ImageStyle } from 'react-native'

interface IconProps {
  /** One of the application's own pictures. */
  source: ImageSourcePropType
  /** Its size, its place and its corners, in plain numbers. */
  style: ImageStyle
}

/** A small picture that stands on every card or in every row of a list. */
export const Icon = (props: IconProps) => <Image {...props} />
