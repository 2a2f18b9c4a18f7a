import type { UserTotem } from '@/api/rest/records'

/** What a totem wears. Null is nothing. */
export const getTotemLook = ({ skinId, eyeId, skinToneId, accessoryId, roomId }: Partial<UserTotem>) => ({
  skinId: skinId || null,
  eyeId: eyeId || null,
  skinToneId: skinToneId || null,
  accessoryId: accessoryId || null,
  roomId: roomId || null,
})
