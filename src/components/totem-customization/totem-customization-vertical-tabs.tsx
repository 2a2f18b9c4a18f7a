import { BlurView } from 'expo-blur'
import { type ComponentProps, memo, useEffect, useState } from 'react'
import { Image, Pressable, StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import type { TotemCustomizationTabs } from '@/core/enums'
import { images } from '@/resources/images'
import { palette, scaleSize, scaleSizeByHeight, topInset, zIndex } from '@/resources/theme'
import { useIsRoomShown } from './use-is-room-shown'
import {
  customizationTabs,
  getTabIndicatorTop,
  getVerticalTabMargin,
  horizontalTabMargin,
  tabImageSize,
  tabIndicatorHeight,
  totemCustomizationVerticalTabsWidth,
} from './vertical-tabs-layout'

interface TotemCustomizationVerticalTabsProps {
  activeTab: TotemCustomizationTabs
  onTabPress: (tab: TotemCustomizationTabs) => void
  /** The id of the totem's room, which is visible behind the tabs. */
  activeRoomId?: string | null
  containerAnimatedStyles?: ComponentProps<typeof Animated.View>['style']
  /** Whether the tabs slide in from the side when they are mounted. */
  mountAnimationEnable?: boolean
  mountAnimationConfig?: { duration: number }
}

const ENTRANCE = 50

/** The categories of outfits, as a column of tabs at the right edge of the scene. */
export const TotemCustomizationVerticalTabs = memo(
  ({
    activeTab,
    onTabPress,
    activeRoomId,
    containerAnimatedStyles,
    mountAnimationEnable = false,
    mountAnimationConfig,
  }: TotemCustomizationVerticalTabsProps) => {
    const onMountAnimationProgress = useSharedValue(mountAnimationEnable ? 0 : 1)
    useEffect(() => {
      onMountAnimationProgress.value = withTiming(1, mountAnimationConfig)
    }, [onMountAnimationProgress, mountAnimationConfig])
    const entrance = useAnimatedStyle(() => ({
      opacity: onMountAnimationProgress.value,
      transform: [{ translateX: (1 - onMountAnimationProgress.value) * ENTRANCE }],
    }))

    return (
      <Animated.View style={[styles.place, containerAnimatedStyles]}>
        <Animated.View role="tablist" style={[styles.column, entrance]}>
          <Backdrop roomId={activeRoomId} />
          <Tabs activeTab={activeTab} onTabPress={onTabPress} />
        </Animated.View>
      </Animated.View>
    )
  },
)

/** The background of the tabs. It blurs the totem's room. */
const Backdrop = ({ roomId }: { roomId: TotemCustomizationVerticalTabsProps['activeRoomId'] }) => {
  const isOverRoom = Boolean(roomId)
  const isRoomShown = useIsRoomShown(roomId)
  const glassOpacity = useSharedValue(isRoomShown ? 1 : 0)
  useEffect(() => {
    if (isRoomShown === isOverRoom) glassOpacity.value = withTiming(isRoomShown ? 1 : 0)
  }, [isRoomShown, isOverRoom, glassOpacity])

  const picture = useAnimatedStyle(() => ({ opacity: withTiming(isOverRoom ? 0.2 : 1) }))
  const glass = useAnimatedStyle(() => ({ opacity: glassOpacity.value }))

  return (
    <>
      <Animated.View style={[styles.glass, glass]}>
        <BlurView tint="light" intensity={20} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[styles.backdrop, picture]}>
        <Image source={images.totemCustomizationVerticalTabsBlur} resizeMode="stretch" style={styles.picture} />
      </Animated.View>
    </>
  )
}

const Tabs = ({ activeTab, onTabPress }: Pick<TotemCustomizationVerticalTabsProps, 'activeTab' | 'onTabPress'>) => {
  const [marked, setMarked] = useState({ tab: activeTab, since: activeTab })
  // The indicator moves at once, but the new category opens only when the previous category has faded out.
  const markedTab = marked.since === activeTab ? marked.tab : activeTab
  const top = getTabIndicatorTop(markedTab)
  const marking = useAnimatedStyle(() => ({ transform: [{ translateY: withTiming(top) }] }))

  const press = (tab: TotemCustomizationTabs) => {
    onTabPress(tab)
    setMarked({ tab, since: activeTab })
  }

  return (
    <>
      {customizationTabs.map(({ title, label, iconSrc, activeIconSrc }) => {
        const isActive = title === activeTab
        return (
          <Pressable
            key={title}
            role="tab"
            aria-label={label}
            aria-selected={isActive}
            disabled={isActive}
            onPress={() => press(title)}
            style={({ pressed }) => [{ marginVertical: getVerticalTabMargin(title) }, pressed && styles.pressed]}
          >
            <Image source={isActive ? activeIconSrc : iconSrc} resizeMode="contain" style={styles.icon} />
          </Pressable>
        )
      })}
      <Animated.View style={[styles.indicator, marking]} />
    </>
  )
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: scaleSize(16),
    top: scaleSizeByHeight(265) + topInset,
    zIndex: zIndex.totemCustomizationTabs,
  },
  column: { alignItems: 'center', paddingHorizontal: horizontalTabMargin },
  glass: {
    ...StyleSheet.absoluteFill,
    borderRadius: 50,
    overflow: 'hidden',
    pointerEvents: 'none',
    transform: [{ scaleY: 1.1 }],
  },
  backdrop: {
    height: '100%',
    left: -scaleSize(4),
    pointerEvents: 'none',
    position: 'absolute',
    transform: [{ scaleX: 1.5 }, { scaleY: 1.3 }],
    width: totemCustomizationVerticalTabsWidth,
  },
  picture: { height: '100%', width: '100%' },
  pressed: { transform: [{ scale: 0.9 }] },
  icon: { height: tabImageSize, width: tabImageSize },
  indicator: {
    backgroundColor: palette.springGreen,
    borderRadius: 2,
    height: tabIndicatorHeight,
    position: 'absolute',
    right: 0,
    top: 0,
    width: scaleSize(3),
  },
})
