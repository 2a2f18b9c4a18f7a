export const LEVEL_SEGMENT_COUNT = 11

interface Experience {
  doneTasksExperience: number
  levelExperience: number
}

/** Returns how many segments of the level bar are coloured. 0 until the level's tasks are fetched. */
export const countFilledSegments = ({ doneTasksExperience, levelExperience }: Experience) =>
  levelExperience > 0
    ? Math.min(LEVEL_SEGMENT_COUNT, Math.round((doneTasksExperience / levelExperience) * LEVEL_SEGMENT_COUNT))
    : 0
