export const SEGMENTS = 11

interface Experience {
  doneTasksExperience: number
  levelExperience: number
}

/** How many segments of the bar shine. A level without tasks, or whose tasks aren't known yet, has none. */
export const litSegments = ({ doneTasksExperience, levelExperience }: Experience) =>
  levelExperience > 0 ? Math.min(SEGMENTS, Math.round((doneTasksExperience / levelExperience) * SEGMENTS)) : 0
