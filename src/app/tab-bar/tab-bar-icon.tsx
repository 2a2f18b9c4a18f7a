import { memo } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { images } from '@/resources/images'
import { colors, scaleSize } from '@/resources/theme'

export enum BottomTabBarTabs {
  Shop = 'shop',
  Swipes = 'swipes',
  Chats = 'chats',
  Account = 'account',
}

const pictures = {
  [BottomTabBarTabs.Shop]: images.tabBarShop,
  [BottomTabBarTabs.Swipes]: images.tabBarSwipes,
  [BottomTabBarTabs.Chats]: images.tabBarChats,
  [BottomTabBarTabs.Account]: images.tabBarAccount,
}

interface TabBarIconProps {
  type: BottomTabBarTabs
  active: boolean
  /** Whether to show a dot on the icon, which means that this tab has something new. */
  showIndicator?: boolean
}

export const TabBarIcon = memo(({ type, active, showIndicator = false }: TabBarIconProps) => (
  <View>
    <Image source={pictures[type]} resizeMode="contain" style={[styles.icon, active && styles.active]} />
    {showIndicator && <View testID="unread-dot" style={styles.indicator} />}
  </View>
))

const styles = StyleSheet.create({
  icon: { height: scaleSize(30), width: scaleSize(29) },
  active: { tintColor: colors.activeTab },
  indicator: {
    backgroundColor: colors.unread,
    borderColor: colors.onColor,
    borderRadius: scaleSize(11) / 2,
    borderWidth: scaleSize(2),
    bottom: scaleSize(1),
    height: scaleSize(11),
    position: 'absolute',
    right: 0,
    width: scaleSize(11),
  },
})
