import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette } from '@/resources/theme'
import { ShareButton } from './share-button'
import { SocialType } from './sharing'

const types = [SocialType.Save, SocialType.Messenger, SocialType.Twitter, SocialType.Facebook]

export const ShareButtons = (card: { imageUri: string; totemId?: string }) => (
  <>
    <Text style={styles.title}>{strings['share-text']}</Text>
    <View style={styles.buttons}>
      {types.map((type) => (
        <ShareButton key={type} type={type} {...card} />
      ))}
    </View>
  </>
)

const styles = StyleSheet.create({
  title: {
    color: palette.black,
    fontFamily: brandFontFamilyBold,
    fontSize: 20,
    marginVertical: 20,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: 12, justifyContent: 'center' },
})
