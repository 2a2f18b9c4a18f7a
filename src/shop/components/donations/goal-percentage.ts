/** In percent. Whoever has no goal has reached it with the first dollar. */
export const getGoalPercentage = (amount: number, goal: number) =>
  amount > 0 ? Math.min(100, (amount / Math.max(goal, Number.MIN_VALUE)) * 100) : 0
