import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { registerRootComponent } from 'expo'
import { Text } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Reanimated from 'react-native-reanimated'
import 'rxjs'

/**
 * An almost empty page with the main libraries of the application. `npm run bench start` compares its launch with that
 * of the application.
 */
const Stack = createStackNavigator()

const Page = () => (
  <Reanimated.View>
    <Text>Hello</Text>
  </Reanimated.View>
)

registerRootComponent(() => (
  <GestureHandlerRootView>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page} options={{ headerShown: false }} />
      </Stack.Navigator>
    </NavigationContainer>
  </GestureHandlerRootView>
))
