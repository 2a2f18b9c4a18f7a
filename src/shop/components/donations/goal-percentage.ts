/** Returns how much of the goal is reached, in percent. With a goal of 0, any amount above 0 gives 100. */
export const getGoalPercentage = (amount: number, goal: number) =>
  amount > 0 ? Math.min(100, (amount / Math.max(goal, Number.MIN_VALUE)) * 100) : 0
