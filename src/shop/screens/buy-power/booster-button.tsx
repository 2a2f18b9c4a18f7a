import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/core/context'
import { outcomeOf } from '@/core/framework'
import { HOUR, MINUTE } from '@/core/utilities/duration'
import { useBoostProfile } from '@/hooks'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette, scaleSize } from '@/resources/theme'
import { ActionButton } from '../../components/action-button'

/** Hours, minutes and seconds; whole days aren't shown. */
const clockOf = (time: number) =>
  [(time / HOUR) % 24, (time / MINUTE) % 60, (time / 1000) % 60].map(Math.floor).join(':')

/** The time left, each second anew; 0 when it has passed. */
const useTimeLeft = (endTime: number) => {
  const [now, setNow] = useState(Date.now)
  const timeLeft = Math.max(0, endTime - now)
  const isRunning = timeLeft > 0

  useEffect(() => {
    setNow(Date.now())
    if (!isRunning) return
    const ticking = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(ticking)
  }, [isRunning])
  return timeLeft
}

/** Turns a spotlight on, and counts down the one that is. */
export const BoosterButton = ({ boostsBalance }: { boostsBalance: number }) => {
  const timeLeft = useTimeLeft(useBoostProfile().endTime)
  const [isStarting, setIsStarting] = useState(false)

  const start = async () => {
    setIsStarting(true)
    const outcome = await outcomeOf(context.boostProfile.actions.activateBoostProfile, undefined)
    setIsStarting(false)
    if (outcome === 'failed') showAlert(strings.error, strings['default-error-message'])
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
