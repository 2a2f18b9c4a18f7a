/** Moves `first` to the beginning of the list, if the list contains it. */
export const moveToFront = (userIds: readonly string[], first?: string) =>
  first && userIds.includes(first) ? [first, ...userIds.filter((userId) => userId !== first)] : userIds
