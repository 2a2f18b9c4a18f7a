import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Button } from '@/components/button/button'
import { CustomSwitch } from '@/components/custom-switch/custom-switch'
import { TextField } from '@/components/text-field/text-field'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'
import { DesignOverviewSection } from './design-overview-section'

export const ButtonsPage = () => {
  const [presses, setPresses] = useState(0)
  const [isOn, setIsOn] = useState(true)
  const press = () => setPresses(presses + 1)

  return (
    <>
      <DesignOverviewSection title="Base button">
        <BaseButton title={presses ? `Pressed ${presses}` : 'Continue'} onPress={press} />
        <BaseButton title="Continue" onPress={press} busy />
        <BaseButton title="Continue" onPress={press} disabled />
        <BaseButton title="Sign in by email" onPress={press} icon={images.mailIcon} style={styles.violet} />
        <BaseButton title="Send" onPress={press} iconRight={images.sendIcon} />
      </DesignOverviewSection>
      <DesignOverviewSection title="The button that leads on">
        <Button title="Next" onPress={press} style={styles.wide} />
        <Button title="Next" onPress={press} style={styles.wide} busy />
        <Button title="Next" onPress={press} style={styles.wide} disabled />
      </DesignOverviewSection>
      <DesignOverviewSection title="Switches">
        <CustomSwitch label="Obeys" value={isOn} onChange={setIsOn} />
        <CustomSwitch label="Is refused" value={false} onChange={press} />
      </DesignOverviewSection>
      <DesignOverviewSection title="Fields">
        <View style={[styles.ground, styles.violet]}>
          <TextField label="EMAIL" />
          <TextField label="EMAIL" defaultValue="anna" error={strings['error-message-email']} />
        </View>
      </DesignOverviewSection>
    </>
  )
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  ground: { borderRadius: 15, padding: 16, width: '100%' },
  violet: { backgroundColor: colors.brandGround },
})
