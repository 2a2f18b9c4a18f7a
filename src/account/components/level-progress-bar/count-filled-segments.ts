export const LEVEL_SEGMENT_COUNT = 11

interface Experience {
  doneTasksExperience: number
  levelExperience: number
}

/** How many segments of the bar shine. A level without tasks, or whose tasks aren't known yet, has none. */
export const countFilledSegments = ({ doneTasksExperience, levelExperience }: Experience) =>
  levelExperience > 0
    ? Math.min(LEVEL_SEGMENT_COUNT, Math.round((doneTasksExperience / levelExperience) * LEVEL_SEGMENT_COUNT))
    : 0
