import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { Image, StyleSheet, View } from 'react-native'
import { config } from '@/core/configuration'
import { bottom, negativeBottomPosition, tabBarStyles } from '@/navigation/screen-options/tab-bar-styles'
import { images } from '@/resources/images'
import { useUnityHide } from '@/unity/view/use-unity-hide'
import { hasVisibleTabBar } from './has-visible-tab-bar'
import { useFastTabSwitch } from './use-fast-tab-switch'

/** The floating tab bar. It is hidden on all screens for which `hasVisibleTabBar` returns false. */
export const AutoHideBottomTabBar = ({ state, navigation, ...props }: BottomTabBarProps) => {
  const isHidden = !hasVisibleTabBar(state.routes[state.index])
  useUnityHide(isHidden)
  const { bar, index, dispatch } = useFastTabSwitch(state.index, navigation)

  return (
    <View ref={bar} pointerEvents="box-none" aria-hidden={isHidden} style={[styles.holder, isHidden && styles.hidden]}>
      <View style={[tabBarStyles.tabBarPrimary, tabBarStyles.tabBarBackground]} />
      {config.paramWithPath('features.showXmasTheme') && (
        <View pointerEvents="none" style={styles.snow}>
          <Image source={images.snowBorder} style={tabBarStyles.snowBorder} />
        </View>
      )}
      <BottomTabBar {...props} state={{ ...state, index }} navigation={{ ...navigation, dispatch }} />
    </View>
  )
}

const styles = StyleSheet.create({
  holder: { bottom, left: 0, position: 'absolute', right: 0 },
  hidden: { bottom: negativeBottomPosition },
  snow: StyleSheet.absoluteFill,
})
