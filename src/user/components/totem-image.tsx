import { type ComponentProps, memo } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useTotemImageUri } from '@/hooks'
import type { UserProfile } from '@/models/users/users-api'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'

interface TotemImageProps {
  totem: NonNullable<UserProfile['totem']>
  totemTabActive: boolean
  /** An animated style, which moves and shrinks the totem while the user scrolls. */
  style: ComponentProps<typeof Animated.View>['style']
  /** Whether the totem is locked. */
  isHidden: boolean
}

/** A person's totem, in the background of their profile. */
export const TotemImage = memo(({ totem, totemTabActive, style, isHidden }: TotemImageProps) => {
  const address = useTotemImageUri(totem)
  const opacity = isHidden ? 0.2 : totemTabActive ? 1 : 0.4

  return (
    <Animated.View style={[styles.place, style]}>
      {address && (
        <RetryingImage
          key={String(isHidden)} // replaces the view after unlocking, because the old view would stay black
          source={address}
          contentFit="contain"
          tintColor={isHidden ? palette.black : undefined}
          style={[StyleSheet.absoluteFill, { opacity }]}
        />
      )}
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  place: {
    height: '100%',
    left: -0.2 * deviceWidth,
    pointerEvents: 'none',
    position: 'absolute',
    top: -scaleSize(40),
    width: 1.8 * deviceWidth,
  },
})
