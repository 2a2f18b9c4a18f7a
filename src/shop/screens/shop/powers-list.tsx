import { ScrollView } from 'react-native'
import { PurchaseType } from '@/core/enums'
import { PowerCard } from '../../components/power-card'
import { powerTypes } from '../../components/powers'
import { PurchaseItemCard } from '../../components/purchase-item-card'
import { listStyles } from './list-styles'

export const PowersList = () => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={listStyles.powers}>
    {powerTypes.map((type) => (
      <PowerCard key={type} type={type} />
    ))}
    <PurchaseItemCard type={PurchaseType.Another} disabled />
  </ScrollView>
)
