import { useParams } from '@/navigation/use-params'
import { CustomerSupportVideo } from '../../components/viewers/customer-support-video'

/** A video in a message of the support. */
export const CustomerSupportVideoModal = () => <CustomerSupportVideo {...useParams<'CustomerSupportVideoModal'>()} />
