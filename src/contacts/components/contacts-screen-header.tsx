import { Image, StyleSheet, View } from 'react-native'
import { config } from '@/core/configuration'
import { useUnreadContacts, useUnreadLikes, useUnreadMatches } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { deviceWidth, palette, scaleSize, topInset } from '@/resources/theme'
import { ContactsHeaderGradient } from './contacts-header-gradient'
import { Tabs } from './current-tab'
import { HeaderNavButton } from './header-nav-button'

const buttonsTop = Math.max(scaleSize(42), topInset)

export const headerHeight = buttonsTop + scaleSize(40)

/** The header with the tabs for chats, likes and matches. */
export const ContactsScreenHeader = () => (
  <View style={styles.header}>
    <HeaderNavButton
      name={strings.chats}
      unread={useUnreadContacts()}
      tab={Tabs.Contacts}
      onPress={() => Navigator.navigate(ContactRoutes.Contacts)}
    />
    <HeaderNavButton
      name={strings.likes}
      unread={useUnreadLikes()}
      tab={Tabs.Likes}
      onPress={() => Navigator.navigate(ContactRoutes.Likes)}
    />
    <HeaderNavButton
      name={strings.matches}
      unread={useUnreadMatches()}
      tab={Tabs.Matches}
      onPress={() => Navigator.navigate(ContactRoutes.Matches)}
    />
    <ContactsHeaderGradient />
    {config.paramWithPath('features.showXmasTheme') && <Garlands />}
  </View>
)

const Garlands = () => (
  <View style={styles.garlands}>
    <Image source={images.lights1} resizeMode="contain" style={[styles.lights, { left: 0, top: 0 }]} />
    <Image source={images.lights2} resizeMode="contain" style={[styles.lights, { left: '33%', top: 0 }]} />
    <Image source={images.lights3} resizeMode="contain" style={[styles.lights, { right: '33%', top: 0 }]} />
    <Image source={images.lights4} resizeMode="contain" style={[styles.lights, { bottom: 0, right: 0 }]} />
  </View>
)

const styles = StyleSheet.create({
  header: {
    backgroundColor: palette.athensGray,
    flexDirection: 'row',
    height: headerHeight,
    paddingHorizontal: scaleSize(14),
    paddingTop: buttonsTop,
    width: deviceWidth,
  },
  garlands: {
    bottom: -scaleSize(6),
    left: scaleSize(8),
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(8),
    top: buttonsTop - scaleSize(6),
  },
  lights: { height: scaleSize(24), position: 'absolute', width: scaleSize(48) },
})
