import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useCurrentUserTotem, useIsTotemStateEnabled } from '@/hooks'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, hitSlopLeft16, palette, scaleSize } from '@/resources/theme'
import { FriendshipProgressBar } from '@/totem/components/friendship/friendship-progress-bar'
import { TOTEM_SCREEN_HEADER_HEIGHT } from '@/totem/components/header-height'

interface TotemHeaderProps {
  onStartHintsDisplaying: () => void
  progressBarsEnable: boolean
}

export const TotemHeader = memo(({ onStartHintsDisplaying, progressBarsEnable }: TotemHeaderProps) => {
  const { friendship } = useCurrentUserTotem()
  const { totemStateDisabled, totemStateLevel2Enabled } = useIsTotemStateEnabled()

  return (
    <View style={styles.header}>
      {!totemStateDisabled && !totemStateLevel2Enabled && (
        <View style={styles.capsule}>
          <FriendshipProgressBar progress={friendship?.level} />
        </View>
      )}
      {progressBarsEnable && (
        <Pressable
          role="button"
          aria-label={strings['totem-hints']}
          hitSlop={hitSlopLeft16}
          onPress={onStartHintsDisplaying}
          style={[styles.capsule, styles.info]}
        >
          <Text style={styles.sign}>i</Text>
        </Pressable>
      )}
    </View>
  )
})

const CAPSULE = scaleSize(32)

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    height: TOTEM_SCREEN_HEADER_HEIGHT,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  capsule: {
    backgroundColor: palette.white8,
    borderRadius: CAPSULE / 2,
    height: CAPSULE,
    justifyContent: 'center',
    marginBottom: -scaleSize(4),
    paddingHorizontal: scaleSize(8),
  },
  info: {
    alignItems: 'center',
    bottom: 0,
    paddingHorizontal: 0,
    position: 'absolute',
    right: scaleSize(16),
    width: CAPSULE,
  },
  sign: { color: palette.electricViolet, fontFamily: brandFontFamilyBold, fontSize: scaleSize(18) },
})
