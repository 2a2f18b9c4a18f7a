import { SpareRoom } from '@/components/spare-room/spare-room'
import { OwnTotem } from '@/components/totem-picture/own-totem'

/** The user's totem, in the room that a short page leaves. */
export const TotemIfSpaceAllows = ({ isSad }: { isSad?: boolean }) => (
  <SpareRoom largest={220}>{(size) => <OwnTotem size={size} isSad={isSad} />}</SpareRoom>
)
