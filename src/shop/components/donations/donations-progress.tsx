import { Image, StyleSheet, View } from 'react-native'
import { PrideGradientBackground } from '@/components/gradient-background/pride-gradient-background'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilySemibold, colors, palette, scaleSize } from '@/resources/theme'
import { useCharity } from '@/shop/hooks/charity'
import { DonationInfo } from './donation-info'
import { getGoalPercentage } from './goal-percentage'
import { GradientTextWithShadows } from './gradient-text-with-shadows'

/** The money that the charity has received so far, and the next goal. */
export const DonationsProgress = () => {
  const charity = useCharity()
  const { amount = 0, nextAmount = 0, usersCount } = charity ?? {}
  const text = charity ? formatString(strings['amount-of-amount'], amount, nextAmount) : ''

  return (
    <View style={styles.header}>
      <View style={styles.amount}>
        <GradientTextWithShadows text={text} />
      </View>
      <Image source={images.donationCompanyLabel} resizeMode="contain" style={styles.company} />
      <View
        role="progressbar"
        aria-label={text}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(getGoalPercentage(amount, nextAmount))}
        style={styles.track}
      >
        <PrideGradientBackground style={[styles.bar, { width: `${getGoalPercentage(amount, nextAmount)}%` }]} />
      </View>
      {charity && <Text style={styles.count}>{`${usersCount} ${strings.outfits}`}</Text>}
      <DonationInfo />
    </View>
  )
}

const margin = scaleSize(19)
const marginBottom = scaleSize(10)
/** In points. The height of `DonationsProgress`, including its margin. */
export const donationsHeight = 30 + scaleSize(50)

const styles = StyleSheet.create({
  header: { height: donationsHeight - marginBottom, marginBottom, marginHorizontal: margin },
  amount: { height: 30 },
  company: { height: scaleSize(32), position: 'absolute', right: 0, top: 0, width: scaleSize(49) },
  track: {
    backgroundColor: palette.mercury,
    borderRadius: 10,
    height: scaleSize(15),
    marginTop: scaleSize(5),
    padding: scaleSize(2),
  },
  bar: { borderRadius: 10, height: '100%' },
  count: {
    color: colors.secondaryText,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(14),
    marginTop: scaleSize(3),
    textTransform: 'uppercase',
  },
})
