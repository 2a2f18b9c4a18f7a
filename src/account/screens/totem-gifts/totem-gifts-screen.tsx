import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { NewsCard } from '@/account/components/news-card'
import { context } from '@/core/context'
import { TabTitle } from '@/core/enums'
import { goToShop, Navigator } from '@/navigation/navigator'
import { TotemRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'

const powerPictures = {
  boosts: images.boostGiftIcon,
  invites: images.inviteGiftIcon,
  superlikes: images.superlikeGiftIcon,
}
const powers = ['boosts', 'invites', 'superlikes'] as const

const goToTreats = () => Navigator.navigate(TotemRoutes.TotemCustomization, { activeTab: TabTitle.Treats })

/** Presents what the totem has brought. Powers lie in the shop, treats with the totem. */
export const TotemGiftsScreen = () => {
  const { rewards } = useParams<'TotemGifts'>()
  const received = powers.filter((power) => rewards[power])

  useEffect(() => context.currentUser.actions.markTotemGiftsShown(), [])

  return (
    <NewsCard
      picture={
        <View style={styles.gifts}>
          {received.map((power) => (
            <Image key={power} source={powerPictures[power]} style={styles.power} />
          ))}
          {received.length === 0 && <Image source={images.pawLarge} style={styles.paw} />}
        </View>
      }
      title={strings['friends-gifts']}
      subtitle={strings['friends-gifts-subtitle']}
      buttonTitle={strings['whats-there']}
      onPress={received.length > 0 ? goToShop : goToTreats}
    />
  )
}

const styles = StyleSheet.create({
  gifts: { flexDirection: 'row', justifyContent: 'center' },
  power: { height: 80, width: 90 },
  paw: { height: 102, width: 102 },
})
