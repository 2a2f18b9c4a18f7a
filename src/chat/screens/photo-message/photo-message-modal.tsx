import { useParams } from '@/navigation/use-params'
import { ZoomablePhoto } from '../../components/viewers/zoomable-photo'

/** A photo that somebody sent, over the whole screen. */
export const PhotoMessageModal = () => <ZoomablePhoto {...useParams<'PhotoMessageModal'>()} />
