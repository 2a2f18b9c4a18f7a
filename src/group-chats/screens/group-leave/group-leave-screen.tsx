import { StackActions, useNavigation } from '@react-navigation/native'
import { BlurView } from 'expo-blur'
import { useState } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { outcomeOf } from '@/core/framework'
import { useParams } from '@/navigation/use-params'
import { platformName } from '@/platform/device/platform-name'
import { showAlert } from '@/platform/dialogs/alert'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  colors,
  deviceWidth,
  hitSlop,
  iphone6media,
  palette,
  scaleSize,
  scaleSizeByHeight,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import { LeaveGroupQuestion } from './leave-group-question'
import { LeaveGroupSuccess } from './leave-group-success'

/** Asks for confirmation before the user leaves a group. */
export const GroupLeaveScreen = () => {
  const { groupId, isMuted = false, onMutePress, isPride = false } = useParams<'GroupLeave'>()
  const navigation = useNavigation()
  const [progress, setProgress] = useState<'asking' | 'leaving' | 'left'>('asking')

  const leave = async () => {
    setProgress('leaving')
    Annals.trackEvent(AnnalsEvents.LeavePrideChatPressed)
    const hasLeft = (await outcomeOf(context.groupChats.actions.leaveGroup, { groupId })) === 'done'
    setProgress(hasLeft ? 'left' : 'asking')
    if (!hasLeft) showAlert(strings.error, strings['try-again'])
  }
  const mute = () => {
    onMutePress?.()
    Annals.trackEvent(AnnalsEvents.MutePrideChatPressed)
    navigation.dispatch(StackActions.pop(2)) // closes this screen and the list of members, so that the chat is visible
  }

  return (
    <View style={styles.screen}>
      {platformName() === 'ios' && <BlurView tint="light" intensity={10} style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <Image
        source={isPride ? images.imageWithTotems : images.leaveScreenTotems}
        resizeMode="contain"
        style={[styles.picture, isPride && styles.pridePicture]}
      />
      <EarlyPressGuard style={styles.content}>
        {progress === 'left' ? (
          <LeaveGroupSuccess isPride={isPride} />
        ) : (
          <LeaveGroupQuestion
            isPride={isPride}
            isLeaving={progress === 'leaving'}
            onLeave={leave}
            onMute={isMuted ? undefined : mute}
          />
        )}
      </EarlyPressGuard>
      <Pressable role="button" hitSlop={hitSlop} onPress={navigation.goBack} style={styles.back}>
        <Image source={images.backIcon} style={styles.backIcon} />
        <Text style={styles.backText}>{strings.back}</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  shade: { backgroundColor: palette.meteorite7 },
  picture: {
    height: deviceWidth / 0.74,
    left: 0,
    position: 'absolute',
    top: 0,
    width: deviceWidth,
    ...iphone6media({ top: -scaleSize(45) }), // moves the picture up on medium screens, where the texts begin higher
  },
  pridePicture: { height: deviceWidth / 1.2, top: scaleSizeByHeight(80) },
  content: {
    paddingBottom: Math.max(scaleSizeByHeight(62), bottomInset + 16),
    paddingLeft: scaleSize(40),
    paddingRight: scaleSize(30),
  },
  back: { alignItems: 'center', flexDirection: 'row', gap: 8, left: 16, position: 'absolute', top: topInset + 15 },
  backIcon: { height: 24, tintColor: colors.onColor, width: 24 },
  backText: { color: colors.onColor, ...smallCapitalsStyle(scaleSize(18)) },
})
