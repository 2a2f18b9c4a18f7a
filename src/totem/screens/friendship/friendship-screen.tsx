import { useFocusEffect } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useCallback, useMemo, useState } from 'react'
import { FlatList, Pressable, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { GradientText } from '@/components/text/gradient-text'
import { Text } from '@/components/text/text'
import { useCurrentUserTotem, useTotem, useTotemImageUri } from '@/hooks'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { strings } from '@/resources/strings'
import {
  bottomInset,
  brandFontFamilyBold,
  colors,
  deviceWidth,
  hitSlopLeft16,
  palette,
  scaleSize,
  smallCapitalsStyle,
  topInset,
} from '@/resources/theme'
import { FriendshipHint, FriendshipHintType } from '../../components/friendship/friendship-hint'
import { FriendshipLevel, FriendshipLevelName } from '../../components/friendship/friendship-levels'
import { FriendshipProgressBar } from '../../components/friendship/friendship-progress-bar'
import { getBonusesUpToLevel } from './bonuses'
import { FriendshipBonusCard } from './friendship-bonus-card'
import { FriendshipTimer } from './friendship-timer'
import { useFriendshipHints } from './use-friendship-hints'

/** Shows the friendship level of the user and the totem, and the bonuses of each level. */
export const FriendshipScreen = () => {
  const navigation = useStackNavigation()
  const { friendship, ...look } = useCurrentUserTotem()
  const { name = '' } = useTotem(look.totemId)
  const image = useTotemImageUri(look)
  const level: FriendshipLevel = friendship?.level ?? FriendshipLevel.Zero
  const [selectedLevel, setSelectedLevel] = useState(Math.max(level, FriendshipLevel.First))
  const { hint, ...hints } = useFriendshipHints()
  const bonuses = useMemo(() => getBonusesUpToLevel(selectedLevel, level), [selectedLevel, level])

  useFocusEffect(useCallback(() => setSelectedLevel(Math.max(level, FriendshipLevel.First)), [level]))

  const backButton = <HeaderBackButton onPress={navigation.goBack} />

  return (
    <View style={styles.screen}>
      <LinearGradient colors={sky} style={styles.sky} />
      <View style={styles.header}>
        {backButton}
        <GradientText {...gradient} role="heading" numberOfLines={1} style={styles.name}>
          {name}
        </GradientText>
        <Pressable role="button" aria-label={strings['friendship-hints']} hitSlop={hitSlopLeft16} onPress={hints.start}>
          <Text style={styles.info}>i</Text>
        </Pressable>
      </View>
      <View style={styles.top}>
        <View style={styles.totem}>
          {image && (
            <RetryingImage source={image} contentFit="contain" accessibilityLabel={name} style={styles.picture} />
          )}
        </View>
        {friendship?.nextLevelTime && (
          <View style={styles.timer}>
            <FriendshipTimer nextLevelTime={friendship.nextLevelTime} />
            <FriendshipHint type={FriendshipHintType.Timer} isVisible={hint === FriendshipHintType.Timer} />
          </View>
        )}
        <Text style={styles.level}>{FriendshipLevelName[selectedLevel as FriendshipLevel]}</Text>
        <FriendshipProgressBar
          large
          progress={level}
          selectedLevel={selectedLevel}
          showHint={hint === FriendshipHintType.ProgressBar}
          onPawPress={(pressed) => () => setSelectedLevel(pressed)}
        />
      </View>
      <View style={styles.separator}>
        <View style={styles.line} />
        <GradientText {...gradient} role="heading" style={styles.bonus}>
          {strings.bonus}
        </GradientText>
        <View style={styles.line} />
      </View>
      <View style={styles.list}>
        <FlatList
          data={bonuses}
          keyExtractor={({ title }) => title}
          renderItem={({ item }) => <FriendshipBonusCard item={item} blurred={item.level > level} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.cards}
        />
        {hint === FriendshipHintType.Bonus && (
          <View style={styles.hintPlace}>
            <View style={styles.firstCard} />
            <FriendshipHint type={hint} isVisible />
          </View>
        )}
      </View>
      {hint !== undefined && (
        <>
          <Pressable role="button" aria-label={strings['tap-to-continue']} style={styles.layer} onPress={hints.next} />
          <View style={[styles.header, styles.headerInFront]}>{backButton}</View>
        </>
      )}
    </View>
  )
}

const sky = [palette.fog, palette.lightPurple, colors.background] as const
const gradient = { colors: [palette.electricViolet, palette.darkBlue], locations: [0.4, 1], angle: 160 } as const

const HEADER = 44

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1, paddingTop: topInset },
  sky: { height: scaleSize(320), left: 0, position: 'absolute', right: 0, top: 0 },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    height: HEADER,
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  headerInFront: { left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0, top: topInset, zIndex: 3 },
  name: { ...smallCapitalsStyle(scaleSize(28)), fontFamily: brandFontFamilyBold, maxWidth: 0.75 * (deviceWidth - 32) },
  info: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilyBold,
    fontSize: 20,
    textAlign: 'center',
    width: 24,
  },
  top: { alignItems: 'center', zIndex: 1 },
  /** The size of the totem's picture is fixed, so that nothing moves when the picture appears. */
  totem: { height: scaleSize(239), pointerEvents: 'none', width: scaleSize(316) },
  picture: { flex: 1 },
  timer: { position: 'absolute', right: scaleSize(16), top: scaleSize(8), zIndex: 1 },
  level: {
    ...smallCapitalsStyle(scaleSize(20)),
    backgroundColor: palette.orange,
    borderRadius: scaleSize(14),
    color: colors.text,
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(28),
    marginBottom: scaleSize(12),
    overflow: 'hidden',
    paddingHorizontal: scaleSize(14),
  },
  separator: { alignItems: 'center', flexDirection: 'row', gap: scaleSize(12), marginTop: scaleSize(24) },
  line: { backgroundColor: colors.separator, flex: 1, height: 1 },
  bonus: { ...smallCapitalsStyle(scaleSize(22)), fontFamily: brandFontFamilyBold },
  list: { flex: 1 },
  hintPlace: { ...StyleSheet.absoluteFill, bottom: bottomInset + scaleSize(8), pointerEvents: 'none' },
  /** An empty space that moves the hint below the first card. The space is smaller on short screens. */
  firstCard: { flexShrink: 1, height: scaleSize(118) },
  cards: { paddingBottom: bottomInset + scaleSize(20), paddingTop: scaleSize(12) },
  layer: { ...StyleSheet.absoluteFill, zIndex: 2 },
})
