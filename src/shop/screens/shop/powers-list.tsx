import { ScrollView } from 'react-native'
import { PurchaseType } from '@/core/enums'
import { PowerCard } from '../../components/power-card'
import { PurchaseItemCard } from '../../components/purchase-item-card'
import { listStyles } from './list-styles'

export const PowersList = () => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={listStyles.powers}>
    <PowerCard type={PurchaseType.Boost} />
    <PowerCard type={PurchaseType.SuperLike} />
    <PowerCard type={PurchaseType.Invite} />
    <PurchaseItemCard type={PurchaseType.Another} disabled />
  </ScrollView>
)
