import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import { PlatformPressable } from '@react-navigation/elements'
import { useNavigationState } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { AppRoutes } from '@/navigation/routes'
import { zIndex } from '@/resources/theme'
import { unityViewService } from '@/unity/view/unity-view-service'

/**
 * A tab's button on phones with a 3D view. If the user leaves the shop with this button, the 3D view moves back into
 * the tab bar.
 */
export const NavigationButton = ({ name, onPress, style, ...props }: BottomTabBarButtonProps & { name: AppRoutes }) => {
  const isInShop = useNavigationState(({ routes, index }) => routes[index]?.name === AppRoutes.ShopTab)

  return (
    <PlatformPressable
      {...props}
      pressOpacity={1}
      style={[style, styles.button]}
      onPress={(event) => {
        const staysInShop = isInShop && name === AppRoutes.ShopTab
        if (!staysInShop) unityViewService.applyTopBarCoordinates()
        onPress?.(event)
      }}
    />
  )
}

const styles = StyleSheet.create({ button: { zIndex: zIndex.navigationButtons } })
