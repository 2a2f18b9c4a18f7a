const once = (times: number, work: () => void) => {
  const start = performance.now()
  for (let count = 0; count < times; count += 1) work()
  return (times / (performance.now() - start)) * 1000
}

/**
 * Calls `work` in seven rounds. Returns the calls per second in the fastest round. In the first rounds, the code may
 * not be compiled yet.
 */
export const measureCallsPerSecond = (times: number, work: () => void) =>
  Math.max(...Array.from({ length: 7 }, () => once(times, work)))

export const formatRatio = (value: number, base: number) => (value / base).toFixed(2)
