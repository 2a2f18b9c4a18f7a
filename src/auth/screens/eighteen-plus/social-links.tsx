import { Image, type ImageSourcePropType, Linking, Pressable, StyleSheet, View } from 'react-native'
import { openSupportChat } from '@/components/open-support-chat'
import { createKeyHandler } from '@/components/text/create-key-handler'
import { Text } from '@/components/text/text'
import { config } from '@/core/configuration'
import { images } from '@/resources/images'
import { brandFontFamilyMedium, colors } from '@/resources/theme'

interface SocialButtonProps {
  name: string
  icon: ImageSourcePropType
  link: string
  size: number
}

const SocialButton = ({ name, icon, link, size }: SocialButtonProps) => {
  const open = () => void Linking.openURL(link)

  return (
    <Pressable
      role="link"
      aria-label={name}
      onPress={open}
      onKeyDown={createKeyHandler('Enter', open)}
      style={fadeWhilePressed}
    >
      <Image source={icon} style={{ height: size, width: size }} />
    </Pressable>
  )
}

/** Links to social networks. Users who are blocked because of their age also see a button for the support chat. */
export const SocialLinks = ({ isBlocked }: { isBlocked: boolean }) => {
  const { instagram, tiktok } = config.config.links
  const size = isBlocked ? 44 : 64

  return (
    <View style={[styles.row, isBlocked && styles.spread]}>
      <SocialButton name="Instagram" icon={images.instagramIcon} link={instagram} size={size} />
      {isBlocked && (
        <View style={styles.support}>
          <Text style={styles.mistake}>{'Made a mistake?\nContact our support team!'}</Text>
          <Pressable role="button" aria-label="Support chat" onPress={() => openSupportChat()} style={fadeWhilePressed}>
            <Image source={images.valentinesProfileButtonBackground} style={styles.round} />
            <Image source={images.profileChat} style={styles.chat} />
          </Pressable>
        </View>
      )}
      <SocialButton name="TikTok" icon={images.tiktokIcon} link={tiktok} size={size} />
    </View>
  )
}

const ROUND = 84
const CHAT = 52

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end', flexDirection: 'row', gap: 24, justifyContent: 'center' },
  spread: { gap: 8, justifyContent: 'space-between' },
  support: { alignItems: 'center', flexShrink: 1, gap: 12 },
  mistake: {
    color: colors.onColor,
    fontFamily: brandFontFamilyMedium,
    fontSize: 14,
    lineHeight: 19,
    textAlign: 'center',
  },
  round: { height: ROUND, width: ROUND },
  chat: { height: CHAT, left: (ROUND - CHAT) / 2, position: 'absolute', top: (ROUND - CHAT) / 2, width: CHAT },
  pressed: { opacity: 0.7 },
})

const fadeWhilePressed = ({ pressed }: { pressed: boolean }) => pressed && styles.pressed
