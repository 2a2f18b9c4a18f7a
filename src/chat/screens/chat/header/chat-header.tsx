import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { Annals, AnnalsEvents } from '@/core/analytics'
import type { UserProfile } from '@/models/users/users-api'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { colors, palette, scaleSize } from '@/resources/theme'
import { headerStyles } from './header-styles'
import { HeaderTopRow } from './header-top-row'
import { MiniProfile } from './mini-profile'
import { useHeaderPull } from './use-header-pull'

interface ChatHeaderProps {
  user: UserProfile
  isPerfectMatch: boolean
  openReportModal: () => void
}

/** A chat's header. When the user pulls it down, more of the other person's profile appears over the messages. */
export const ChatHeader = memo(({ user, isPerfectMatch, openReportModal }: ChatHeaderProps) => {
  const { isOpen, pull, body, measureContent, close } = useHeaderPull(() =>
    Annals.trackEvent(AnnalsEvents.OpenMiniProfile, { attendeeId: user.id }),
  )

  return (
    <View style={styles.layer}>
      <GestureDetector gesture={pull}>
        <View>
          <Animated.View style={[headerStyles.body, body]}>
            <View onLayout={measureContent} style={headerStyles.content}>
              <HeaderTopRow user={user} isPerfectMatch={isPerfectMatch} openReportModal={openReportModal} />
              <View aria-hidden={!isOpen}>
                <MiniProfile user={user} isPerfectMatch={isPerfectMatch} isShown={isOpen} />
              </View>
            </View>
          </Animated.View>
          <View style={styles.handle}>
            <VerticalGradient colors={fade} locations={[0.6, 1]} style={StyleSheet.absoluteFill} />
            <View style={styles.bar} />
          </View>
        </View>
      </GestureDetector>
      {isOpen && <Pressable aria-hidden tabIndex={-1} testID="backdrop" onPress={close} style={styles.backdrop} />}
    </View>
  )
})

/** The background of the header's handle. Messages fade out behind the handle, so that it is easy to see. */
const fade = [colors.background, `${palette.white}00`] as const

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  handle: { alignItems: 'center', height: scaleSize(15), paddingTop: scaleSize(5) },
  bar: { backgroundColor: palette.botticelli, borderRadius: 2, height: scaleSize(3), width: scaleSize(52) },
  backdrop: { flex: 1 },
})
