/** Nobody sees that cards have moved, and aims anew, in less time. */
const REACTION = 350

export type Aim = ReturnType<typeof createAim>

/** Tells whom a press means: right after cards have moved, it was meant for the one who stood there before. */
export const createAim = () => {
  let shown: readonly string[] = []
  let movedAt = Number.NEGATIVE_INFINITY

  return {
    follow: (userIds: readonly string[]) => {
      if (shown.some((userId, place) => userId !== userIds[place])) movedAt = Date.now()
      shown = userIds
    },
    isSure: () => Date.now() - movedAt >= REACTION,
  }
}
