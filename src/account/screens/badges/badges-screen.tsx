import { useFocusEffect } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useCallback, useState } from 'react'
import { FlatList, Pressable, StyleSheet } from 'react-native'
import { useWornBadges } from '@/account/hooks/worn-badges/use-worn-badges'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { useBadges } from '@/hooks'
import { strings } from '@/resources/strings'
import { bottomInset, brandFontFamilyBold, colors, screenColors, topInset } from '@/resources/theme'
import { BadgeRow } from './badge-row'
import { WornBadgesRow } from './worn-badges-row'

const fetchBadges = () => {
  context.badges.actions.fetchBadgesConfig()
  context.currentUser.actions.fetchBadges()
}

/** Shows all badges. The user chooses which of the earned badges are visible to others. */
export const BadgesScreen = () => {
  const { badges, badgesArray } = useBadges()
  const { userBadges, worn, isFull, equip, takeOff } = useWornBadges()
  const [selected, setSelected] = useState<string>()
  useFocusEffect(useCallback(fetchBadges, []))

  const change = (badgeId: string) => {
    if (worn.includes(badgeId)) takeOff(badgeId)
    else equip(badgeId)
    setSelected(undefined)
  }

  return (
    <LinearGradient colors={ground} style={styles.screen}>
      <FlatList
        data={badgesArray}
        keyExtractor={({ badgeId }) => badgeId}
        renderItem={({ item: badge }) => (
          <BadgeRow
            badge={badge}
            isAchieved={userBadges[badge.badgeId]?.status === 'achieved'}
            isWorn={worn.includes(badge.badgeId)}
            isFull={isFull}
            onPress={change}
          />
        )}
        ListHeaderComponent={
          <Pressable accessible={false} tabIndex={-1} onPress={() => setSelected(undefined)}>
            <Text role="heading" style={styles.title}>
              {strings.badges}
            </Text>
            <Text style={styles.subtitle}>{strings['show-in-my-profile']}</Text>
            <Text style={styles.note}>{strings['choose-badges']}</Text>
            <WornBadgesRow
              worn={worn}
              catalogue={badges}
              selected={selected}
              onSelect={setSelected}
              onTakeOff={change}
            />
          </Pressable>
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
    </LinearGradient>
  )
}

const ground = [colors.brandGround, screenColors.persianIndigo] as const

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 10, paddingBottom: bottomInset + 24, paddingHorizontal: 20, paddingTop: topInset + 56 },
  title: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 32, lineHeight: 38 },
  subtitle: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 18, lineHeight: 22, marginTop: 12 },
  note: { color: colors.onColor, fontSize: 16, lineHeight: 22, marginTop: 4 },
})
