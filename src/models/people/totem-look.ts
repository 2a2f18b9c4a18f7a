import type { UserTotem } from '@/api/rest/records'

/**
 * Returns the ids of the parts of a totem's look, and of its room. An id is null if the totem doesn't have this part.
 */
export const getTotemLook = ({ skinId, eyeId, skinToneId, accessoryId, roomId }: Partial<UserTotem>) => ({
  skinId: skinId || null,
  eyeId: eyeId || null,
  skinToneId: skinToneId || null,
  accessoryId: accessoryId || null,
  roomId: roomId || null,
})
