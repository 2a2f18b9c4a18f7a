import { useParams } from '@/navigation/use-params'
import { ZoomablePhoto } from '../../components/viewers/zoomable-photo'

export const PhotoMessageModal = () => <ZoomablePhoto {...useParams<'PhotoMessageModal'>()} />
