import { LinearGradient } from 'expo-linear-gradient'
import { Pressable, StyleSheet } from 'react-native'
import { GradientText } from '@/components/text/gradient-text'
import { Text } from '@/components/text/text'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { usePerfectMatchBanner } from './use-perfect-match-banner'

/** Shows how many days are left until the next perfect match, a match with a time limit. */
export const PerfectMatchBanner = () => {
  const { showBanner, daysLeft } = usePerfectMatchBanner()
  if (!showBanner) return null

  return (
    <LinearGradient colors={ground} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar}>
      <Text numberOfLines={1} style={styles.text}>
        {formatString(strings['days-until-perfect-match'], daysLeft)}
      </Text>
      <Pressable
        role="button"
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => Navigator.navigate(RootRoutes.PerfectMatchBannerModal, { daysLeft })}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <GradientText colors={ground} style={styles.question}>
          {strings['Whats-there']}
        </GradientText>
      </Pressable>
    </LinearGradient>
  )
}

const ground = [palette.electricViolet, palette.darkBlue] as const

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    height: scaleSizeByHeight(40),
    marginTop: scaleSize(20),
    paddingHorizontal: scaleSize(10),
  },
  text: { color: colors.onColor, flex: 1, fontFamily: brandFontFamilyBold, fontSize: scaleSize(13) },
  pill: {
    alignItems: 'center',
    backgroundColor: colors.background,
    borderRadius: 15,
    height: scaleSizeByHeight(24),
    justifyContent: 'center',
    marginLeft: scaleSize(8),
    width: scaleSize(112),
  },
  pressed: { opacity: 0.7 },
  question: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(13) },
})
