import { StyleSheet } from 'react-native'
import { Animation } from '@/components/animation/animation'
import loaders from '@/resources/animations/loaders.json' // imports no other animations, so that the launch loads less

export const LoadingAnimation = () => (
  <Animation source={loaders['app-loading.json']} autoPlay loop style={styles.animation} />
)

const styles = StyleSheet.create({ animation: { height: '100%', width: '100%' } })
