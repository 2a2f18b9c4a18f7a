import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { getColorForProgressBar } from '@/core/utilities/progress-bar-colors'
import { useBarsStateProgress } from '@/hooks'
import { palette } from '@/resources/theme'
import { getCircleStyle, TOTEM_RING_SIZE } from './ring-layout'

export const TotemStateRing = () => {
  const { appetiteProgress, communicationProgress, leisureProgress } = useBarsStateProgress()
  const appetite = getColorForProgressBar(appetiteProgress)
  const communication = getColorForProgressBar(communicationProgress)
  const leisure = getColorForProgressBar(leisureProgress)

  return (
    <>
      <LinearGradient
        colors={[appetite, appetite, communication, communication, leisure, leisure]}
        locations={[0, 0.13, 0.4, 0.6, 0.87, 1]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.ring}
      />
      <LinearGradient colors={fade} locations={[0, 0.4, 1]} style={styles.ring} />
    </>
  )
}

const fade = [palette.electricViolet, `${palette.electricViolet}00`, `${palette.electricViolet}00`] as const

const styles = StyleSheet.create({ ring: getCircleStyle(TOTEM_RING_SIZE) })
