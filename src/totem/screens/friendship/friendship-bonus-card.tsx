import { memo, useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { load, store } from '@/core/storage'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'
import type { FriendshipBonus } from '../../components/friendship/friendship-levels'

interface FriendshipBonusCardProps {
  item: FriendshipBonus
  /** Whether the bonus is locked, because the user hasn't reached the bonus's level. */
  blurred: boolean
}

/** Whether the bonus is shown for the first time since the sign-in. */
const useIsNew = (title: string) => {
  const [newTitle, setNewTitle] = useState<string>()

  useEffect(() => {
    let isShown = true
    void load(title).then((wasShown) => {
      if (!isShown || wasShown === true) return
      setNewTitle(title)
      void store(title, true)
    })
    return () => {
      isShown = false
    }
  }, [title])

  return newTitle === title
}

export const FriendshipBonusCard = memo(({ item, blurred }: FriendshipBonusCardProps) => {
  const { title, description, image } = item
  const isNew = useIsNew(title)

  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{description}</Text>
      </View>
      <Image source={image} style={styles.picture} />
      {blurred && (
        <View accessible aria-label={strings.locked} role="img" style={styles.veil}>
          <Image source={images.lockRound} style={styles.lock} />
        </View>
      )}
      {isNew && (
        <View style={styles.badge}>
          <Text style={styles.badgeText}>{strings.new}</Text>
        </View>
      )}
    </View>
  )
})

const PICTURE = scaleSize(100)

const styles = StyleSheet.create({
  card: {
    backgroundColor: palette.lightPurple,
    borderRadius: 20,
    marginBottom: scaleSize(14),
    marginHorizontal: scaleSize(20),
    minHeight: scaleSize(96),
    overflow: 'hidden',
    padding: scaleSize(16),
  },
  texts: { paddingRight: PICTURE },
  title: { fontFamily: brandFontFamilyBold, fontSize: 17, lineHeight: 22, textTransform: 'uppercase' },
  description: { fontSize: 15, lineHeight: 20, marginTop: scaleSize(4) },
  picture: { height: PICTURE, position: 'absolute', right: 0, top: 0, width: PICTURE },
  badge: {
    backgroundColor: colors.brandGround,
    borderRadius: 10,
    bottom: scaleSize(10),
    paddingHorizontal: 8,
    paddingVertical: 2,
    position: 'absolute',
    right: scaleSize(64),
  },
  badgeText: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 12, textTransform: 'uppercase' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: palette.white2 },
  lock: { bottom: 15, height: 40, position: 'absolute', right: 15, width: 40 },
})
