import { registerRootComponent } from 'expo'
import { StyleSheet, Text, View } from 'react-native'

const Root = () => (
  <View style={styles.page}>
    <Text>Tovra</Text>
  </View>
)

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } })

registerRootComponent(Root)
