import { BlurView } from 'expo-blur'
import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { BaseButton } from '@/components/base-button/base-button'
import { Confetti, JumpInAnimation } from '@/components/celebration/celebration'
import { useModalLayer } from '@/components/layers/use-modal-layer'
import { RetryingImage } from '@/components/photo/retrying-image'
import { usePullToClose } from '@/components/pull-away/use-pull-to-close'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { getFontSizeForLongestWord } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { useGiftImage } from '../../components/gift-item-card/use-gift-image'
import { GiftsModalBenefit } from './gifts-modal-benefit'
import { getGiftPictureStyle, giftNameFontSize, giftNameWidth, giftsModalStyles } from './gifts-modal-styles'

/** Shows the daily gift that the user has just taken. */
export const GiftsModalScreen = () => {
  const { gift } = useParams<'GiftsModal'>()
  const close = useCloseScreen()
  const { pull, pulled } = usePullToClose({ isUpwards: true })
  const { giftImage, ...flags } = useGiftImage(gift)
  const [hasCome, setHasCome] = useState(false)
  const dialog = useModalLayer({ isOpen: true, onBack: close })

  useEffect(() => {
    if (!gift) close() // closes after a reload in the browser, because the parameters then contain no gift
  }, [gift, close])
  if (!gift) return null

  const { name, image, benefits } = gift
  const picturePlace = getGiftPictureStyle(flags)
  return (
    <GestureDetector gesture={pull}>
      <Animated.View style={[giftsModalStyles.screen, pulled]}>
        <View
          ref={dialog}
          role="dialog"
          aria-modal
          aria-label={name}
          tabIndex={-1}
          onKeyDown={createKeyHandler('Escape', close)}
          style={giftsModalStyles.content}
        >
          <View style={giftsModalStyles.card}>
            <View style={giftsModalStyles.glass}>
              <BlurView tint="light" intensity={10} style={StyleSheet.absoluteFill} />
            </View>
            <Image source={images.valentinesCoinsGiftGradient} style={giftsModalStyles.glow} />
            <View style={picturePlace}>
              <JumpInAnimation hasCome={hasCome}>
                <RetryingImage
                  source={giftImage}
                  contentFit="contain"
                  onLoadEnd={() => setHasCome(true)}
                  style={{ height: picturePlace.height, width: picturePlace.width }}
                />
              </JumpInAnimation>
            </View>
            <Text
              role="heading"
              numberOfLines={name.includes(' ') ? 2 : 1}
              style={[
                giftsModalStyles.name,
                { fontSize: getFontSizeForLongestWord(name, giftNameFontSize, giftNameWidth) },
              ]}
            >
              {name}
            </Text>
            <View style={giftsModalStyles.benefits}>
              {benefits.map((benefit) => (
                <GiftsModalBenefit
                  key={`${benefit.type} ${benefit.itemKey}`}
                  benefit={benefit}
                  image={image}
                  {...flags}
                />
              ))}
            </View>
          </View>
          <Text style={giftsModalStyles.tomorrow}>{strings['new-gift-tomorrow']}</Text>
          <BaseButton
            title={strings.nice}
            onPress={close}
            style={giftsModalStyles.button}
            titleStyle={giftsModalStyles.buttonTitle}
          />
        </View>
        {hasCome && <Confetti />}
      </Animated.View>
    </GestureDetector>
  )
}
