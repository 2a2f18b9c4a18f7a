import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { images } from '@/resources/images'
import { colors } from '@/resources/theme'
import { Section } from './section'

export const ButtonsPage = () => {
  const [presses, setPresses] = useState(0)
  const press = () => setPresses(presses + 1)

  return (
    <Section title="Base button">
      <BaseButton title={presses ? `Pressed ${presses}` : 'Continue'} onPress={press} />
      <BaseButton title="Continue" onPress={press} busy />
      <BaseButton title="Continue" onPress={press} disabled />
      <BaseButton title="Sign in by email" onPress={press} icon={images.mailIcon} style={styles.violet} />
      <BaseButton title="Send" onPress={press} iconRight={images.sendIcon} />
    </Section>
  )
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  ground: { padding: 16, width: '100%' },
  violet: { backgroundColor: colors.brandGround },
})
