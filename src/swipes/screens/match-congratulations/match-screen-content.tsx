import { BlurView } from 'expo-blur'
import { useState } from 'react'
import { Keyboard, Pressable, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { useEscapeKey } from '@/components/layers/use-escape-key'
import { UserPhoto } from '@/components/photo/user-photo'
import { Text } from '@/components/text/text'
import { useKeyboard } from '@/hooks'
import { platformName } from '@/platform/device/platform-name'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamilyBold,
  brandFontFamilyMedium,
  colors,
  deviceHeight,
  fullScreenImageSize,
  iphone5media,
  screenColors,
  screenHeight,
  topInset,
} from '@/resources/theme'
import { FirstMessageField } from './first-message-field'
import { MatchedPhotos, type MatchedUser } from './matched-photos'
import { useMatchScreenHandlers } from './use-match-screen-handlers'

interface MatchViewProps {
  /** The matched person's id. It is known before `matchedUser` is fetched. */
  userId: string
  matchedUser: MatchedUser
  currentUser: MatchedUser
  isSuper?: boolean
}

/** The content of the match screens. It shows both people's photos, and a text field for the first message. */
export const MatchScreenContent = ({ userId, matchedUser, currentUser, isSuper = false }: MatchViewProps) => {
  const [text, setText] = useState('')
  const keyboardHeight = useKeyboard()
  const isTyping = keyboardHeight > 0
  const { onMessageSelected, onClose } = useMatchScreenHandlers(userId)
  useEscapeKey(() => text === '' && onClose())
  const texts = isSuper ? superTexts : matchTexts

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={[styles.screen, styles.window]}>
      <UserPhoto
        user={matchedUser}
        size={fullScreenImageSize}
        blurRadius={platformName() === 'android' ? 10 : 0}
        style={StyleSheet.absoluteFill}
      />
      <BlurView tint="dark" intensity={32} style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <SafeAreaView edges={['top', 'bottom']} style={styles.screen}>
        <View
          style={[
            styles.middle,
            isTyping && [styles.middleWhileTyping, { maxHeight: roomAboveField - keyboardHeight }],
          ]}
        >
          <Text role="heading" style={[styles.title, isTyping && styles.titleWhileTyping]}>
            {texts.title}
          </Text>
          <MatchedPhotos currentUser={currentUser} matchedUser={matchedUser} isSuper={isSuper} />
        </View>
        <View style={[styles.bottom, isTyping && styles.bottomWhileTyping]}>
          {!isTyping && <Text style={styles.subtitle}>{texts.subtitle}</Text>}
          <FirstMessageField text={text} onChange={setText} onSend={() => onMessageSelected(text)} />
          {!isTyping && (
            <Pressable role="button" hitSlop={12} onPress={onClose} style={styles.later}>
              <Text style={styles.laterText}>{strings['later-button-text']}</Text>
            </Pressable>
          )}
        </View>
      </SafeAreaView>
    </Pressable>
  )
}

const matchTexts = {
  title: strings['match-congratulations-title'],
  subtitle: strings['match-congratulations-screen-subtitle'],
}
const superTexts = {
  title: strings['super-match-congratulations-title'],
  subtitle: strings['super-match-congratulations-screen-subtitle'],
}

/** The height of the text field, including the space around it. */
const FIELD_ROOM = 80

/** The height of the screen without its insets and the text field. */
const roomAboveField = screenHeight - topInset - bottomInset - FIELD_ROOM

/** While the keyboard is open, the title and the photos get this part of the free space. 1 is all of it. */
const shareWhileTyping = deviceHeight < 736 ? 0.1 : deviceHeight < 812 ? 0.25 : 0.3

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.transparent, flex: 1 },
  window: { overflow: 'hidden' }, // cuts off the photos at the screen's edges while the screen opens
  shade: { backgroundColor: screenColors.black6, opacity: 0.5 },
  middle: { flexGrow: 0.8, justifyContent: 'center' },
  middleWhileTyping: { flexGrow: shareWhileTyping, marginBottom: 20 },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: 38,
    marginBottom: 50,
    textAlign: 'center',
  },
  titleWhileTyping: {
    marginBottom: platformName() === 'android' ? 20 : 50,
    ...iphone5media({ display: 'none' }), // hides the title on small phones, because the photos need the space
  },
  bottom: { flexGrow: 0.2, justifyContent: 'flex-end', paddingBottom: 24 },
  bottomWhileTyping: { flexGrow: 1 - shareWhileTyping, justifyContent: 'flex-start' },
  subtitle: { color: colors.onColor, fontSize: 17, marginBottom: 25, textAlign: 'center' },
  later: { alignSelf: 'center', marginTop: 30, paddingHorizontal: 20 },
  laterText: { color: colors.onColor, fontFamily: brandFontFamilyMedium, fontSize: 17, lineHeight: 24 },
})
