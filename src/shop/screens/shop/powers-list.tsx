import { ScrollView } from 'react-native'
import { PurchaseType } from '@/core/enums'
import { PowerCard } from '../../components/power-card'
import { purchasablePowerTypes } from '../../components/powers'
import { PurchaseItemCard } from '../../components/purchase-item-card'
import { shopListStyles } from './shop-list-styles'

export const PowersList = () => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={shopListStyles.powers}>
    {purchasablePowerTypes.map((type) => (
      <PowerCard key={type} type={type} />
    ))}
    <PurchaseItemCard type={PurchaseType.Another} disabled />
  </ScrollView>
)
