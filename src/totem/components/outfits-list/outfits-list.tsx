import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { context } from '@/context'
import { useAvailableSkins, useCurrentUserTotem } from '@/hooks'
import { scaleSize } from '@/resources/theme'
import { CustomizationCard } from './customization-card'

type Skin = ReturnType<typeof useAvailableSkins>[number]

const isBasic = ({ id }: Pick<Skin, 'id'>) => id.endsWith('-basic')

const putOn = (skin: Skin) => context.currentUser.actions.updateSkin({ skinId: isBasic(skin) ? null : skin.id })

/** The skins (complete looks) that the totem can wear. Shown to users who can't combine single items. */
export const OutfitsList = memo(() => {
  const outfits = useAvailableSkins()
  const { skinId } = useCurrentUserTotem()

  return (
    <View style={styles.grid}>
      {outfits.map((skin) => (
        <CustomizationCard
          key={skin.id}
          item={skin}
          isWorn={skinId ? skin.id === skinId : isBasic(skin)}
          onItemPress={putOn}
        />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: scaleSize(15),
  },
})
