import { Pressable, StyleSheet } from 'react-native'
import { getPhotoByPath } from '@/api/media'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { PurchaseType } from '@/core/enums'
import { isBlockedByAge } from '@/models/current-user/age-block'
import { isNavigationAllowed } from '@/navigation/navigation-block'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes, ShopRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceWidth, palette, scaleSize } from '@/resources/theme'
import type { MessageBody, ShownMessage } from '../message-row-props'
import { TextMessage } from './text-message'

interface CustomerSupportMessageProps {
  message: ShownMessage
  body: MessageBody & { kind: 'support' }
}

/** What the button of a support message opens, by the button's URI. Buttons with other URIs do nothing. */
const destinations = new Map([
  ['/fillProfile', () => Navigator.navigate(AccountRoutes.EditAccount)],
  ['/subscribe', () => Navigator.navigate(ShopRoutes.Shop)],
  ['/verifyacc', () => Navigator.navigate(AccountRoutes.VerifyEmail)],
  ['/boost', () => Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Boost })],
])

/**
 * A message from customer support: a text, sometimes with a video or a button. Users who are too young for Tovra only
 * see the text.
 */
export const CustomerSupportMessage = ({ message, body: { text, video, action } }: CustomerSupportMessageProps) => {
  const isTextOnly = isBlockedByAge()

  return (
    <>
      {video && !isTextOnly && (
        <Pressable
          role="button"
          aria-label={strings.play}
          onPress={() => Navigator.navigate(RootRoutes.CustomerSupportVideoModal, video)}
        >
          <RetryingImage
            source={getPhotoByPath({ path: video.photoPath, size: '' })}
            contentFit="cover"
            style={styles.still}
          />
        </Pressable>
      )}
      <TextMessage message={message} text={text} />
      {action && !isTextOnly && isNavigationAllowed() && (
        <Pressable role="button" onPress={() => destinations.get(action.uri)?.()} style={styles.button}>
          <Text style={styles.buttonTitle}>{action.text}</Text>
        </Pressable>
      )}
    </>
  )
}

const SIDE = deviceWidth - scaleSize(96)

const styles = StyleSheet.create({
  still: { backgroundColor: palette.white, height: SIDE, width: SIDE },
  button: {
    alignItems: 'center',
    backgroundColor: palette.deepBlue,
    justifyContent: 'center',
    minHeight: scaleSize(50),
    paddingHorizontal: scaleSize(10),
  },
  buttonTitle: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(18),
    lineHeight: scaleSize(21),
  },
})
