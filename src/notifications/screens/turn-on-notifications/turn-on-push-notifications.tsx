import { Image, Pressable, StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import { SafeAreaView } from 'react-native-safe-area-context'
import { Button } from '@/components/button/button'
import { SpaceFillingPicture } from '@/components/free-space/space-filling-picture'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useDisabledBackButton, useTotem, useTotemId } from '@/hooks'
import { withTouchAction } from '@/platform/touch/with-touch-action'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, brandFontFamilySemibold, colors, deviceWidth, palette } from '@/resources/theme'
import { useTurnOnNotifications } from './use-turn-on-notifications'

const occasions = [
  { icon: images.heartOutline, color: palette.neonPink, text: strings['notification-someone-crushed'] },
  { icon: images.chatOutline, color: palette.lightGreen, text: strings['notification-someone-messaged'] },
  { icon: images.starOutline, color: palette.electricViolet, text: strings['notification-matches-happens'] },
]

/** Asks the user to turn on notifications, and explains what they are useful for. */
export const TurnOnPushNotifications = () => {
  const { dismiss, turnOn } = useTurnOnNotifications()
  const { image } = useTotem(useTotemId())
  useDisabledBackButton()
  useEscapeKey(dismiss)

  const swipeUp = usePanGesture(
    withTouchAction('pan-x', {
      runOnJS: true,
      activeOffsetY: -40,
      failOffsetX: [-30, 30],
      onActivate: dismiss,
    }),
  )

  return (
    <GestureDetector gesture={swipeUp}>
      <View style={styles.screen}>
        <SafeAreaView style={styles.content}>
          <View style={styles.header}>
            <Image source={images.tovraLogo} resizeMode="contain" style={styles.logo} />
            <Pressable role="button" aria-label={strings.close} hitSlop={12} onPress={dismiss} style={styles.close}>
              <Text style={styles.closeText}>X</Text>
            </Pressable>
          </View>
          <Text role="heading" style={styles.title}>
            {strings['notifications-title']}
          </Text>
          <SpaceFillingPicture largest={deviceWidth}>
            {(size) => (
              <View style={[styles.totem, { left: 0.4 * (deviceWidth - 40) }]}>
                <TotemPicture image={image} size={0.88 * size} />
              </View>
            )}
          </SpaceFillingPicture>
          <View style={styles.panel}>
            <Text style={styles.condition}>{strings['notification-condition']}</Text>
            {occasions.map(({ icon, color, text }) => (
              <View key={text} style={styles.occasion}>
                <View style={styles.circle}>
                  <Image source={icon} resizeMode="contain" tintColor={color} style={styles.icon} />
                </View>
                <Text style={styles.text}>{text}</Text>
              </View>
            ))}
          </View>
          <Button title={strings['notifications-turn-on'].toUpperCase()} onPress={turnOn} style={styles.button} />
        </SafeAreaView>
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, overflow: 'hidden' },
  totem: { opacity: 0.25 },
  content: { flex: 1, paddingHorizontal: 20 },
  header: { alignItems: 'center', flexDirection: 'row', height: 56, justifyContent: 'space-between' },
  /** The logo and the letter X have empty space around them. Negative margins remove this space. */
  logo: { height: 40, marginLeft: -13, width: 62 },
  close: { alignItems: 'center', height: 44, justifyContent: 'center', marginRight: -15, width: 44 },
  closeText: { fontFamily: brandFontFamilySemibold, fontSize: 20 },
  title: { fontFamily: brandFontFamilyBold, fontSize: 28, lineHeight: 34, marginTop: 24 },
  panel: { backgroundColor: colors.surface, borderRadius: 20, padding: 20 },
  condition: { fontFamily: brandFontFamilySemibold, fontSize: 18, marginBottom: 8 },
  occasion: { alignItems: 'center', flexDirection: 'row', marginTop: 12 },
  circle: {
    alignItems: 'center',
    backgroundColor: colors.background,
    borderRadius: 22,
    height: 44,
    justifyContent: 'center',
    marginRight: 14,
    width: 44,
  },
  icon: { height: 22, width: 22 },
  text: { flex: 1, fontSize: 16 },
  button: { marginBottom: 24, marginTop: 32 },
})
