import { useParams } from '@/navigation/use-params'
import { CustomerSupportVideo } from '../../components/viewers/customer-support-video'

export const CustomerSupportVideoModal = () => <CustomerSupportVideo {...useParams<'CustomerSupportVideoModal'>()} />
