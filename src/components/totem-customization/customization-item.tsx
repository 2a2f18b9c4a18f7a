import { useEffect } from 'react'
import { type FocusEvent, StyleSheet, View } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { TotemCustomizationTabs } from '@/core/enums'
import { getCustomizationImageUri, type TotemLook } from '@/models/totems/customization-images'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import { preloadImages } from '@/platform/pictures/preload-images'
import { isFocusedByKeyboard } from '@/platform/touch/keyboard-focus'
import { palette } from '@/resources/theme'
import { getOutfitChange, isDefaultOutfit, type Outfit } from './outfit-change'
import { activeItemScale, borderWidth, circleSize, tabItemSize, tabItemSizeActiveWithBorder } from './strip-layout'

interface StripItemProps {
  activeTab: TotemCustomizationTabs
  item: Outfit
  /** The current look of the user's totem. */
  look: Partial<TotemLook>
  isActive: boolean
  onPress: (item: Outfit, removeItem: boolean) => void
  onKeyboardFocus: () => void
}

const { Skins, Accessories } = TotemCustomizationTabs

const activeItemAnimationConfig = { duration: 500, easing: Easing.out(Easing.back(2.5)) }

/** An item that the totem can wear. The item that the totem wears is larger and has a ring. */
export const CustomizationItem = ({ activeTab, item, look, isActive, onPress, onKeyboardFocus }: StripItemProps) => {
  const isActiveProgress = useSharedValue(isActive ? 1 : 0)
  useEffect(() => {
    isActiveProgress.value = withTiming(isActive ? 1 : 0, activeItemAnimationConfig)
  }, [isActive, isActiveProgress])
  const growing = useAnimatedStyle(() => ({
    transform: [{ scale: 1 + isActiveProgress.value * (activeItemScale - 1) }],
  }))
  const imageWhenWorn = getCustomizationImageUri({ totemId: '', ...look, ...getOutfitChange(item) })
  useEffect(() => {
    if (imageWhenWorn) preloadImages([imageWhenWorn])
  }, [imageWhenWorn])
  const ring = useAnimatedStyle(() => ({ opacity: isActiveProgress.value }))
  const isFixed = isActive && isDefaultOutfit(item)
  const press = () => onPress(item, isActive)

  return (
    <PressableInScrollView
      role="checkbox"
      aria-label={item.name}
      aria-checked={isActive}
      disabled={isFixed}
      onPress={press}
      onKeyDown={isFixed ? undefined : createKeyHandler(' ', press)}
      onFocus={({ target }: FocusEvent) => isFocusedByKeyboard(target) && onKeyboardFocus()}
      style={({ pressed }) => [styles.area, pressed && styles.pressed]}
    >
      <Animated.View style={[styles.item, growing]}>
        <Animated.View style={[styles.ring, ring]} />
        {(activeTab === Skins || activeTab === Accessories) && <View style={styles.disc} />}
        <RetryingImage
          source={getCustomizationPreviewImageUri({ customization: item, totemId: look.totemId })}
          contentFit="contain"
          style={activeTab === Skins ? styles.wholeLook : activeTab === Accessories ? styles.accessory : styles.round}
        />
      </Animated.View>
    </PressableInScrollView>
  )
}

/** The size of a picture of the whole totem. A larger picture would cover the items beside it. */
const LOOK_SIZE = tabItemSizeActiveWithBorder * 1.25

const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    height: tabItemSizeActiveWithBorder,
    justifyContent: 'center',
    width: tabItemSizeActiveWithBorder,
  },
  pressed: { opacity: 0.6 },
  item: { alignItems: 'center', height: circleSize, justifyContent: 'center', width: circleSize },
  ring: {
    ...StyleSheet.absoluteFill,
    borderColor: palette.white8,
    borderRadius: circleSize / 2,
    borderWidth,
    boxShadow: [{ blurRadius: 5, color: palette.black4, offsetX: 1, offsetY: 1 }],
  },
  disc: {
    backgroundColor: palette.lightPurple,
    borderRadius: tabItemSize / 2,
    height: tabItemSize,
    position: 'absolute',
    width: tabItemSize,
  },
  round: { borderRadius: tabItemSize / 2, height: tabItemSize, width: tabItemSize },
  accessory: { height: tabItemSizeActiveWithBorder, position: 'absolute', width: tabItemSizeActiveWithBorder },
  wholeLook: { height: LOOK_SIZE, position: 'absolute', width: LOOK_SIZE },
})
