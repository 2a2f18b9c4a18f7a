import { StyleSheet, View } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { Text } from '@/components/text/text'
import { CurrentUserTotemPicture } from '@/components/totem-picture/current-user-totem-picture'
import { Navigator } from '@/navigation/navigator'
import { AppRoutes } from '@/navigation/routes'
import { platformName } from '@/platform/device/platform-name'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceHeight, palette, scaleSize, screenHeight } from '@/resources/theme'
import { headerHeight } from '../contacts-screen-header'

export interface EmptyListText {
  title: string
  subtitle?: string
}

/** Shown in place of an empty list of people, with a button that opens the feed. */
export const EmptyListPlaceholder = ({ text }: { text: EmptyListText | undefined }) => (
  <View style={styles.grid}>
    {fadings.map((opacity, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: these empty cards never change
      <View key={place} style={[styles.card, { opacity }]} />
    ))}
    {text && (
      <View style={styles.block}>
        <View aria-hidden style={styles.totem}>
          <CurrentUserTotemPicture size={scaleSize(120)} />
        </View>
        <Text role="heading" style={styles.title}>
          {text.title}
        </Text>
        {text.subtitle && <Text style={styles.subtitle}>{text.subtitle}</Text>}
        <BaseButton
          title={strings['go-swipe']}
          onPress={() => Navigator.navigate(AppRoutes.SwipesTab)}
          style={styles.button}
        />
      </View>
    )}
  </View>
)

const fadings = [0.4, 0.7, 0.4, 0.3, 0.6, 0.2]

const middle =
  platformName() === 'ios'
    ? deviceHeight / 2 - headerHeight - scaleSize(80)
    : screenHeight / 2 - headerHeight - scaleSize(70)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: scaleSize(8) },
  card: {
    backgroundColor: palette.linkWater,
    borderRadius: scaleSize(10),
    flexBasis: '40%',
    flexGrow: 1,
    height: scaleSize(230),
    margin: scaleSize(5),
  },
  block: { alignItems: 'center', left: 0, position: 'absolute', right: 0, top: middle },
  totem: { bottom: '100%', marginBottom: scaleSize(16), pointerEvents: 'none', position: 'absolute' },
  title: { fontFamily: brandFontFamilyBold, fontSize: 24, textAlign: 'center' },
  subtitle: { color: colors.secondaryText, fontSize: 14, lineHeight: 18, marginTop: 8, textAlign: 'center' },
  button: { backgroundColor: palette.electricViolet, marginTop: 24, width: scaleSize(200) },
})
