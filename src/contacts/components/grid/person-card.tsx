import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { PhotoShade } from '@/components/photo/photo-shade'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import type { LoggerServices } from '@/core/logger'
import type { UserDetails } from '@/models/people/user-details'
import { brandFontFamilyBold, colors, scaleSize, smallCapitalsStyle, textShadowStyle } from '@/resources/theme'
import { CardPhoto } from '../card-photo'
import { itemBorderRadius, itemHeight, itemMargin, itemWidth } from './grid-layout'

interface GridCardProps {
  user: UserDetails
  service: LoggerServices
  label?: string
  labelStyle?: StyleProp<TextStyle>
  /** The colour of the frame around a perfect match, a match with a time limit. Undefined for other people. */
  ringColor?: string
  onPress: () => void
  /** The button or icon in the upper corner of the card. */
  children: ReactNode
}

/** A card with a person's photo. Two cards fit in a row. */
export const PersonCard = ({ user, service, label, labelStyle, ringColor, onPress, children }: GridCardProps) => (
  <View renderToHardwareTextureAndroid style={styles.card}>
    <PressableInScrollView
      role="button"
      aria-label={[user.name, label].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.photo, pressed && styles.pressed]}
    >
      <CardPhoto user={user} service={service} style={StyleSheet.absoluteFill} />
      {label && <PhotoShade />}
      {label && (
        <Text numberOfLines={2} style={[styles.label, labelStyle]}>
          {label}
        </Text>
      )}
      {ringColor && <View style={[styles.ring, { borderColor: ringColor }]} />}
    </PressableInScrollView>
    {children}
  </View>
)

const styles = StyleSheet.create({
  card: { height: itemHeight, margin: itemMargin, width: itemWidth },
  photo: { borderRadius: itemBorderRadius, flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  label: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(42),
    paddingBottom: scaleSize(8),
    paddingHorizontal: scaleSize(10),
    ...textShadowStyle(8),
    ...smallCapitalsStyle(scaleSize(48)),
  },
  ring: { ...StyleSheet.absoluteFill, borderRadius: 10, borderWidth: scaleSize(5), pointerEvents: 'none' },
})
