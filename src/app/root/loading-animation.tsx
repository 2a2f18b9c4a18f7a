import { StyleSheet } from 'react-native'
import { Animation } from '@/components/animation/animation'
import { animations } from '@/resources/animations'

export const LoadingAnimation = () => (
  <Animation source={animations.loaders['app-loading.json']} autoPlay loop style={styles.animation} />
)

const styles = StyleSheet.create({ animation: { height: '100%', width: '100%' } })
