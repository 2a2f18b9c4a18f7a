import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Confetti, JumpInAnimation } from '@/components/celebration/celebration'
import { Backdrop } from '@/components/layers/backdrop'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { getFontSizeForLongestWord } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import {
  brandFontFamilyBold,
  colors,
  deviceWidth,
  scaleSize,
  screenColors,
  smallCapitalsStyle,
} from '@/resources/theme'

interface AchievementCardProps {
  /** The picture at the card's upper left corner. */
  emblem: ReactNode
  praise: string
  title?: string
  buttonTitle: string
  /** Called when the user presses the button. If it is undefined, the button closes the screen. */
  onPress?: () => void
  children?: ReactNode
}

/** Congratulates the user on an achievement. */
export const AchievementCard = (props: AchievementCardProps) => {
  const { emblem, praise, title, buttonTitle, onPress, children } = props
  const navigation = useNavigation()
  const close = () => navigation.goBack()
  const dialog = useModalLayer({ isOpen: true, onBack: close })

  return (
    <Backdrop
      ref={dialog}
      onClose={close}
      role="dialog"
      aria-modal
      aria-label={title ?? praise}
      tabIndex={-1}
      onKeyDown={createKeyHandler('Escape', close)}
      style={styles.screen}
    >
      <View style={styles.card}>
        <Image source={images.pinkX} style={[styles.toy, styles.pinkX]} />
        <Image source={images.blueX} style={[styles.toy, styles.blueX]} />
        <Image source={images.whiteRing} style={[styles.toy, styles.ring]} />
        <View style={styles.emblem}>
          <JumpInAnimation hasCome>{emblem}</JumpInAnimation>
        </View>
        <Text style={styles.praise}>{praise}</Text>
        <Text role="heading" style={[styles.title, { fontSize: getFontSizeForLongestWord(title ?? '', TITLE, ROOM) }]}>
          {title}
        </Text>
        {children}
        <BaseButton title={buttonTitle} titleStyle={styles.action} style={styles.button} onPress={onPress ?? close} />
      </View>
      <Confetti />
    </Backdrop>
  )
}

const MARGIN = 45
const PADDING = 20
const ROOM = deviceWidth - 2 * (MARGIN + PADDING)
const TITLE = 30

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', outlineStyle: 'solid', outlineWidth: 0, paddingHorizontal: MARGIN },
  card: {
    alignItems: 'center',
    backgroundColor: colors.brandGround,
    borderRadius: 20,
    paddingBottom: 56,
    paddingHorizontal: PADDING,
    paddingTop: scaleSize(96),
  },
  emblem: {
    left: -scaleSize(28),
    pointerEvents: 'none',
    position: 'absolute',
    top: -scaleSize(70),
    transform: [{ rotate: '-18deg' }],
  },
  toy: { pointerEvents: 'none', position: 'absolute' },
  pinkX: { right: -24, top: 36 },
  blueX: { bottom: 60, left: -26 },
  ring: { right: 40, top: -14 },
  praise: { ...smallCapitalsStyle(20), color: colors.onColor, lineHeight: 20, textAlign: 'center' },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    lineHeight: 36,
    marginTop: 6,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  button: {
    backgroundColor: screenColors.safetyOrange,
    borderRadius: 28,
    bottom: -28,
    height: 56,
    left: 20,
    position: 'absolute',
    right: 20,
    width: 'auto',
  },
  action: { color: colors.text },
})
