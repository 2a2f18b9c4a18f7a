import { useParams } from '@/navigation/use-params'
import { SupportVideo } from '../../components/viewers/support-video'

/** A video in a message of the support. */
export const CustomerSupportVideoModal = () => <SupportVideo {...useParams<'CustomerSupportVideoModal'>()} />
