import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { GRAB_COINS_COUNT } from '@/account/flow/free-coins-offer'
import { Button } from '@/components/button/button'
import { Confetti, JumpInAnimation } from '@/components/celebration/celebration'
import { Text } from '@/components/text/text'
import { useDisabledBackButton } from '@/hooks'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { colors, scaleSize, smallCapitalsStyle } from '@/resources/theme'

/**
 * Congratulates the user on their free coins. Calls `onComplete` when the screen closes, so that the next popup can
 * open.
 */
export const GrabCoinsCongratulationModal = () => {
  const { onComplete } = useParams<'GrabCoinsCongratulationModal'>()
  const close = useCloseScreen()
  useDisabledBackButton()
  useFocusEffect(useCallback(() => onComplete, [onComplete]))

  return (
    <View style={styles.screen}>
      <JumpInAnimation hasCome>
        <Image source={images.grabCoinsModalBackground} resizeMode="contain" style={styles.picture} />
      </JumpInAnimation>
      <View style={styles.card}>
        <Text role="heading" style={styles.text}>
          {formatString(strings['spend-coins-for-the-sake'], GRAB_COINS_COUNT)}
        </Text>
        <Button title={strings.nice} onPress={close} style={styles.button} />
      </View>
      <Confetti />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  picture: { height: scaleSize(270), width: scaleSize(300) },
  card: {
    alignSelf: 'stretch',
    backgroundColor: colors.brandGround,
    borderRadius: 20,
    gap: 24,
    marginTop: -scaleSize(36),
    paddingHorizontal: 16,
    paddingVertical: 24,
  },
  text: { ...smallCapitalsStyle(scaleSize(20)), color: colors.onColor, lineHeight: scaleSize(22), textAlign: 'center' },
  button: { width: '100%' },
})
