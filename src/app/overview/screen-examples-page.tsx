import { NavigationContainer, NavigationIndependentTree, useNavigation } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Text } from '@/components/text/text'
import { defaultModalScreenOptions } from '@/navigation/screen-options/default-modal-screen-options'
import { defaultScreenOptions } from '@/navigation/screen-options/default-screen-options'
import { navigationTheme } from '@/navigation/screen-options/navigation-theme'
import { brandFontFamilyBold, colors } from '@/resources/theme'

type Routes = { First: undefined; Second: undefined; Sheet: undefined }
const Stack = createStackNavigator<Routes>()

const useSteps = () => useNavigation<{ navigate: (route: keyof Routes) => void; goBack: () => void }>()

const Screen = () => {
  const { navigate } = useSteps()

  return (
    <View style={styles.screen}>
      <BaseButton title="Open a screen" onPress={() => navigate('Second')} />
      <BaseButton title="Open a sheet" onPress={() => navigate('Sheet')} />
    </View>
  )
}
const Sheet = () => {
  const { goBack } = useSteps()

  return (
    <View style={styles.sheet}>
      <Text style={styles.title}>A sheet</Text>
      <BaseButton title="Close" onPress={goBack} />
    </View>
  )
}

/** An example of a stack navigator, with the default header, screen and sheet. */
export const ScreenExamplesPage = () => (
  <View style={styles.frame}>
    <NavigationIndependentTree>
      <NavigationContainer theme={navigationTheme}>
        <Stack.Navigator screenOptions={defaultScreenOptions}>
          <Stack.Screen name="First" component={Screen} options={{ title: 'First screen' }} />
          <Stack.Screen name="Second" component={Screen} options={{ title: 'Second screen' }} />
          <Stack.Screen name="Sheet" component={Sheet} options={defaultModalScreenOptions} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  </View>
)

const styles = StyleSheet.create({
  frame: { height: 640, margin: -16 },
  screen: { gap: 12, padding: 16 },
  sheet: {
    backgroundColor: colors.background,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    gap: 12,
    marginTop: 'auto',
    padding: 16,
  },
  title: { fontFamily: brandFontFamilyBold, fontSize: 24 },
})
