import { Pressable, StyleSheet } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { palette, topInset, zIndex } from '@/resources/theme'
import type { ShownNotification } from './local-notification'
import { openNoticeDestination, renderNotice } from './notification-components'
import { useNoticeBanner } from './use-notice-banner'

/** The banner of a notice. It slides in from the top, stays for a while, and can be dragged away. */
export const NoticeBanner = ({ notification }: { notification: ShownNotification }) => {
  const { offset, drag, show, hide, isStill, isGone } = useNoticeBanner(notification)
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }))
  if (isGone) return null

  const press = () => {
    if (!isStill()) return
    hide()
    openNoticeDestination(notification)
  }
  return (
    <GestureDetector gesture={drag}>
      <Animated.View role="alert" style={[styles.banner, place]}>
        <Pressable key={notification.id} role="button" onPress={press}>
          {renderNotice(notification, show)}
        </Pressable>
      </Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  banner: {
    backgroundColor: palette.haiti,
    borderRadius: 14,
    left: 10,
    position: 'absolute',
    right: 10,
    top: topInset + 10,
    zIndex: zIndex.unityContainer + 3, // covers all screens, also the loading screen
  },
})
