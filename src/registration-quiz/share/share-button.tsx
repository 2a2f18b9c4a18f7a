import { Image, Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { platformName } from '@/platform/device/platform-name'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilySemibold, palette } from '@/resources/theme'
import { SocialType } from './sharing'
import { useShareActions } from './use-share-actions'

const icons = {
  [SocialType.Save]: images.socialSave,
  [SocialType.Facebook]: images.socialFacebook,
  [SocialType.Messenger]: images.socialMessendger,
  [SocialType.Twitter]: images.socialTwitter,
  [SocialType.Snapchat]: images.socialSnapchat,
}

const handlers = {
  [SocialType.Save]: 'shareDefault',
  [SocialType.Facebook]: 'shareToFacebook',
  [SocialType.Messenger]: 'shareToFBMessenger',
  [SocialType.Twitter]: 'shareToTwitter',
  [SocialType.Snapchat]: 'shareToSnapchat',
} as const

interface ShareButtonProps {
  type: SocialType
  imageUri: string
  totemId?: string
}

export const ShareButton = ({ type, imageUri, totemId }: ShareButtonProps) => {
  const actions = useShareActions(imageUri, totemId)

  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      onPress={actions[handlers[type]]}
    >
      <Image aria-hidden source={icons[type]} style={styles.icon} />
      <Text style={styles.label}>{strings[type]}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 8, height: 90, width: platformName() === 'ios' ? 68 : 75 },
  pressed: { opacity: 0.6 },
  icon: { height: 55, width: 55 },
  label: {
    color: palette.black,
    fontFamily: brandFontFamilySemibold,
    fontSize: 12,
    marginHorizontal: -6, // lets the longest label, "Messenger", be wider than its button
    textTransform: 'uppercase',
  },
})
