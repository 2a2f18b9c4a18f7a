import { Image, StyleSheet } from 'react-native'
import { NewsCard } from '@/account/components/news-card'
import { TabTitle } from '@/core/enums'
import { goToShop, Navigator } from '@/navigation/navigator'
import { TotemRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'

interface Params {
  rewards: { invites: number; boosts: number; superlikes: number }
}

const goToTreats = () => Navigator.navigate(TotemRoutes.TotemCustomization, { activeTab: TabTitle.Treats })

/** Presents what the totem has brought. Powers lie in the shop, treats with the totem. */
export const TotemGiftsScreen = () => {
  const { rewards } = useParams<Params>()
  const hasPowers = Boolean(rewards?.invites || rewards?.boosts || rewards?.superlikes)

  return (
    <NewsCard
      picture={<Image source={images.updateGifts} style={styles.gifts} resizeMode="contain" />}
      title={strings['friends-gifts']}
      subtitle={strings['friends-gifts-subtitle']}
      buttonTitle={strings['whats-there']}
      onPress={hasPowers ? goToShop : goToTreats}
    />
  )
}

const styles = StyleSheet.create({ gifts: { height: 140, width: 200 } })
