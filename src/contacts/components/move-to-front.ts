/** The list with the perfect match in front, if they are in it at all. */
export const moveToFront = (userIds: readonly string[], first?: string) =>
  first && userIds.includes(first) ? [first, ...userIds.filter((userId) => userId !== first)] : userIds
