import { LinearGradient } from 'expo-linear-gradient'
import { useMemo } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { useTotems } from '@/account/hooks/catalogues'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useKnownTotems } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, deviceWidth, palette, topInset } from '@/resources/theme'

/** Shows every kind of totem. Totems that the user hasn't met yet are dark shapes. */
export const PersonalitiesScreen = () => {
  const { totems, totemIds } = useTotems()
  const { isKnownTotem } = useKnownTotems()
  const personalities = useMemo(() => totemIds.flatMap((id) => totems[id] ?? []), [totems, totemIds])

  return (
    <LinearGradient colors={ground} locations={stops} style={styles.screen}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Image source={images.orangeShapes} style={styles.shapes} />
        <Text role="heading" style={styles.title}>
          {strings.personalities}
        </Text>
        <Text style={styles.subtitle}>{strings['personalities-subtitle']}</Text>
        <View style={styles.grid}>
          {personalities.map(({ id, name, image }) => (
            <SpringyPressable
              key={id}
              role="button"
              aria-label={isKnownTotem(id) ? name : strings.totem}
              onPress={() => Navigator.navigate(RootRoutes.TotemDescription, { totemId: id, personalities })}
              contentStyle={styles.tile}
            >
              <TotemPicture image={image} size={0.7 * tileSize} isHidden={!isKnownTotem(id)} />
            </SpringyPressable>
          ))}
        </View>
        <Image source={images.colorRing} resizeMode="contain" style={styles.ring} />
      </ScrollView>
    </LinearGradient>
  )
}

const ground = [palette.electricViolet, palette.brightTurquoise] as const
/** The positions of the gradient's two colours. The first one gets more space, because white text is readable on it. */
const stops = [0.2, 1] as const
const MARGIN = 17
const GAP = 14
const tileSize = (deviceWidth - 2 * MARGIN - 2 * GAP) / 3

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  content: {
    flexGrow: 1,
    overflow: 'hidden',
    paddingBottom: bottomInset + 24,
    paddingHorizontal: MARGIN,
    paddingTop: topInset + 56,
  },
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 32, lineHeight: 38 },
  subtitle: { color: colors.onColor, fontSize: 16, lineHeight: 22, marginTop: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: 24, rowGap: GAP },
  tile: {
    alignItems: 'center',
    backgroundColor: palette.white2,
    borderRadius: 20,
    height: tileSize,
    justifyContent: 'center',
    width: tileSize,
  },
  ring: { alignSelf: 'flex-end', height: 0.7 * tileSize, marginTop: GAP, width: 0.7 * tileSize },
  shapes: { bottom: -20, left: -30, position: 'absolute', transform: [{ rotate: '-12deg' }] },
})
