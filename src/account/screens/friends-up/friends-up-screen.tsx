import { Image, StyleSheet } from 'react-native'
import { NewsCard } from '@/account/components/news-card'
import { RootRoutes } from '@/navigation/routes'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'

/** Celebrates a new friendship level. */
export const FriendsUpScreen = () => {
  const navigation = useStackNavigation()

  return (
    <NewsCard
      picture={<Image source={images.pawLarge} style={styles.paw} />}
      title={strings['friends-up']}
      buttonTitle={strings['take-a-look']}
      onPress={() => navigation.replace(RootRoutes.Friendship)}
    />
  )
}

const styles = StyleSheet.create({ paw: { height: 102, width: 102 } })
