import { StyleSheet, View } from 'react-native'
import { BehaviorSubject } from 'rxjs'
import { useStream } from '@/hooks/use-stream'
import { tabBarBottomOffset } from '@/navigation/screen-options/tab-bar-styles'
import { TOTEM_SCREEN_HEADER_HEIGHT } from './header-height'

/** Whether `TotemNavigationBlocker` is rendered. At present, the value is always false. */
export const totemNavigationBlockSubject = new BehaviorSubject(false)

/** Covers the header of the totem's screen and the tab bar, so that they don't react to touches. */
export const TotemNavigationBlocker = () =>
  useStream(totemNavigationBlockSubject) && (
    <>
      <View style={[styles.area, styles.header]} />
      <View style={[styles.area, styles.tabBar]} />
    </>
  )

const styles = StyleSheet.create({
  area: { left: 0, position: 'absolute', right: 0, zIndex: 1 },
  header: { height: TOTEM_SCREEN_HEADER_HEIGHT, top: 0 },
  tabBar: { bottom: 0, height: tabBarBottomOffset },
})
