import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { totemPictureSize, totemPictureStyle } from './totem-picture-style'

export { totemPictureSize }

type TotemPictureProps = Pick<ComponentProps<typeof RetryingImage>, 'onLoadEnd'> & {
  image?: string
  name?: string
  size?: number
  /** Whether to show only a black shape, because the totem is locked. */
  isHidden?: boolean
}

/** A picture of a totem. The picture is larger than `size`, because it contains empty space around the totem. */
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
        key={`${image} ${isHidden}`} // replaces the view if `isHidden` changes, because the old one would keep its tint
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
