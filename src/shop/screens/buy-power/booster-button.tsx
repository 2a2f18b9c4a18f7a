import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { HOUR, MINUTE, SECOND } from '@/core/utilities/duration'
import { useTimeLeft } from '@/hooks'
import { BoostProfileError } from '@/models/balances/create-boost-profile-model'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette, scaleSize } from '@/resources/theme'
import { useBoostProfile } from '@/shop/hooks/balances'
import { ActionButton } from '../../components/action-button'

/** Returns the hours, minutes and seconds, such as "5:7:30". Whole days are left out. */
const clockOf = (timeLeft: number) => {
  const time = timeLeft - 1 // subtracts a millisecond, so that a whole day is "23:59:59", not "0:0:0"
  return [(time / HOUR) % 24, (time / MINUTE) % 60, (time / SECOND) % 60].map(Math.floor).join(':')
}

/** A button that starts a boost. During a boost, the button shows the time that is left. */
export const BoosterButton = ({ boostsBalance }: { boostsBalance: number }) => {
  const timeLeft = useTimeLeft(useBoostProfile().endTime)
  const [isStarting, setIsStarting] = useState(false)

  const start = async () => {
    setIsStarting(true)
    const outcome = await outcomeOf(context.boostProfile.actions.activateBoostProfile, undefined)
    setIsStarting(false)
    if (outcome !== 'failed') return
    // The request also fails if the user has already started a boost on another phone.
    const isOn = context.boostProfile.store.boostProfile.state.error === BoostProfileError.AlreadyBoosted
    if (isOn) showAlert(strings['boost-is-active'], strings['boost-is-active-description'])
    else showAlert(strings.error, strings['default-error-message'])
  }

  if (timeLeft > 0) {
    return (
      <>
        <ActionButton disabled title={clockOf(timeLeft)} {...look} />
        <Text style={styles.active}>{strings['boost-is-active']}</Text>
      </>
    )
  }
  if (boostsBalance === 0) return null
  return <ActionButton title={strings['turn-on-booster']} busy={isStarting} onPress={start} {...look} />
}

const styles = StyleSheet.create({
  container: { marginTop: scaleSize(15) },
  button: { backgroundColor: palette.goldenFizz },
  title: { color: palette.fiord, fontSize: scaleSize(22), lineHeight: scaleSize(26) },
  active: {
    color: palette.springGreen,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(14),
    marginTop: scaleSize(10),
    textAlign: 'center',
    textTransform: 'uppercase',
  },
})

const look = { buttonContainerStyle: styles.container, style: styles.button, titleStyle: styles.title }
