import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { totemPictureSize, totemPictureStyle } from './totem-picture-style'

export { totemPictureSize }

type TotemPictureProps = Pick<ComponentProps<typeof RetryingImage>, 'onLoadEnd'> & {
  image?: string
  name?: string
  size?: number
  /** A black shape, for a totem that isn't known yet. */
  isHidden?: boolean
}

/** A totem, larger than its place: the pictures have air around them. */
export const TotemPicture = ({
  image,
  name,
  size = totemPictureSize,
  isHidden = false,
  onLoadEnd,
}: TotemPictureProps) => (
  <View style={[totemPictureStyle, { height: size, width: size }]}>
    {image && (
      <RetryingImage
        key={`${image} ${isHidden}`} // a tint would stay behind otherwise
        source={image}
        contentFit="contain"
        accessibilityLabel={isHidden ? undefined : name}
        tintColor={isHidden ? 'black' : undefined}
        onLoadEnd={onLoadEnd}
        style={[styles.picture, isHidden && styles.hidden]}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  picture: { height: '130%', left: '-15%', position: 'absolute', top: '-15%', width: '130%' },
  hidden: { opacity: 0.6 },
})
